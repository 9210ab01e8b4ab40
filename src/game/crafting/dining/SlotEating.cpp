#include "game/crafting/dining/SlotEating.h"

#include "game/shell/sprites/SpriteController.h"
#include "runtime/scene/Tweens.h"

REGISTER(SlotEating)

void SlotEating::Init(std::string foodId) {
    id = std::move(foodId);
    Object().name = HasFood() ? id : "Slot";
    free->SetActive(!HasFood());
    btnCancel->SetActive(HasFood());
    icon->Object().SetActive(HasFood());
    icon->SetSprite(Sprite());
    if (!HasFood()) return;
    SpriteController::ShowIcon(icon, id);
    icon->Object().SetLocalScale(1.4f);
    ScaleTo(icon->Object(), 1, 0.35f).Ease(EaseKind::OutBounce);
}

void SlotEating::OnClickCancel() {
    Init("");
    onClickCancel();
}
