/*
 * Creates a window from a template, keeps it across scene changes and animates its Sheet child in
 * and out. The object is destroyed only when the closing animation has ended.
 */
#include "game/shell/platform/PlatformWindow.h"

#include "game/shell/popups/PopupAnimation.h"
#include "runtime/scene/Scene.h"
#include "runtime/scene/Template.h"
#include "runtime/ui/CanvasGroup.h"

REGISTER(PlatformWindow)

SceneObject& PlatformWindow::Make(std::string_view templateKey) {
    SceneObject& window = *Instantiate(Template::Load(templateKey));
    Scenes::Survive(window);
    PlayPopupAppearAnimation(window.Find("Sheet"), window.Get<CanvasGroup>());
    return window;
}

bool PlatformWindow::Close() {
    const Handle<CanvasGroup> group = Get<CanvasGroup>();
    // The interactable flag doubles as the mark for closing, so a second call starts no second
    // animation.
    if (!group->IsInteractable()) return false;
    group->SetInteractable(false);
    PlayPopupDisappearAnimation(Object().Find("Sheet"), group, [this] { Destroy(Object()); });
    return true;
}
