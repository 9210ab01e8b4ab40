#include "game/crafting/cards/DragCard.h"

#include "game/shell/sounds/AudioManager.h"
#include "game/shell/sprites/SpriteController.h"
#include "runtime/scene/Tweens.h"
#include "runtime/ui/CanvasGroup.h"

REGISTER(DragCard)

void DragCard::Show(std::string itemId) {
    Object().name = id = std::move(itemId);
    nameText->SetKey("name_" + id);
    SpriteController::ShowIcon(icon, id);
    icon->Object().SetLocalScale(1);
    SetSelectionActive(false);
    Object().SetActive(true);
}

void DragCard::Hide() {
    Object().name = "Card";
    Object().SetActive(false);
}

void DragCard::ShowCount(int count) { countText->SetText("x" + std::to_string(count)); }

void DragCard::OnPointerClick() {
    if (!CanvasGroup::IsInteractable(Object())) return;
    AudioManager::PlaySfx(Sound::Find("click"));
    OnClick();
}

void DragCard::OnDragBegin() {
    if (CanvasGroup::IsInteractable(Object())) OnDrag();
}

// The icon grows under the mouse, to show that it can be dragged.
void DragCard::OnPointerEnter() { ScaleTo(icon->Object(), 1.15f, 0.12f); }
void DragCard::OnPointerExit() { ScaleTo(icon->Object(), 1, 0.12f); }
