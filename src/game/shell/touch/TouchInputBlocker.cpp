#include "game/shell/touch/TouchInputBlocker.h"

#include "game/shell/touch/TouchInputHelper.h"
#include "runtime/ui/Canvas.h"
#include "runtime/ui/Pointer.h"

REGISTER(TouchInputBlocker)

void TouchInputBlocker::OnEnabled() {
    if (blockType == BlockType::WhileEnabled) Block();
}

void TouchInputBlocker::OnDisabled() { Release(); }

void TouchInputBlocker::OnFrame() {
    if (blockType != BlockType::OnTouch) return;
    if (Pointer::WasReleased()) Release();
    if (!Pointer::WasPressed()) return;
    const std::vector<Handle<SceneObject>> pressed = UIElementsAt(Pointer::Position());
    if (std::ranges::find(pressed, touchBlocker) != pressed.end()) Block();
}

void TouchInputBlocker::Block() { TouchInputHelper::Instance()->SubscribeTouchBlocker(Object()); }
// The island may already be unloaded.
void TouchInputBlocker::Release() {
    if (TouchInputHelper::HasInstance()) TouchInputHelper::Instance()->UnsubscribeTouchBlocker(Object());
}
