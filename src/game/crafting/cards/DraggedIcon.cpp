#include "game/crafting/cards/DraggedIcon.h"

#include "game/shell/sounds/AudioManager.h"
#include "game/shell/sprites/SpriteController.h"
#include "game/shell/touch/TouchInputHelper.h"
#include "runtime/scene/Tweens.h"
#include "runtime/ui/CanvasGroup.h"

REGISTER(DraggedIcon)

void DraggedIcon::PickUp(const DragCard& card) {
    icon->SetSprite(Sprite());
    SpriteController::ShowIcon(icon, card.ID());
    Object().SetPosition(card.Object().Position());
    Object().SetActive(true);
    glow->SetActive(true);
    AudioManager::PlaySfx(pickUpClip);
}

void DraggedIcon::Hide() { Object().SetActive(false); }

void DraggedIcon::OnFrame() {
    const auto isZone = [this](const Handle<SceneObject>& hit) { return hit->IsBelow(*zone); };
    const bool isAboveZone = std::ranges::any_of(TouchInputHelper::GetRaycastUIHit(), isZone) && CanvasGroup::IsInteractable(*zone);
    const Vector2 way = Pointer::Position() - Object().Position().XY();
    Object().SetPosition(Pointer::Position());
    Object().SetLocalAngle(std::lerp(Object().LocalAngle(), std::clamp(-way.x, -20.0f, 20.0f), 0.25f));  // swings behind the pointer
    onHover(isAboveZone && Pointer::IsDown());
    if (Pointer::IsDown()) return;
    Hide();
    if (isAboveZone && !Pointer::WasCancelled()) onDrop();
}
