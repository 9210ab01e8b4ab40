#include "game/farm/ItemBubble.h"

#include "game/shell/sprites/SpriteController.h"
#include "runtime/scene/Tweens.h"

REGISTER(ItemBubble)

void ItemBubble::Show(std::string_view itemId) {
    if (Object().IsActiveSelf()) return;
    SpriteController::ShowIcon(icon, itemId);
    Object().SetActive(true);
    Tween::StopAll(&Object());
    Object().SetLocalScale(0);
    ScaleTo(Object(), 1, 0.3f).Ease(EaseKind::OutBack);
}
