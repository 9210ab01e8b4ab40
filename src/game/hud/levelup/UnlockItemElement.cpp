#include "game/hud/levelup/UnlockItemElement.h"

#include "game/save/GameUtils.h"
#include "game/shell/sprites/SpriteController.h"
#include "runtime/scene/Tweens.h"

REGISTER(UnlockItemElement)

void UnlockItemElement::Init(const std::string& id) {
    hasInit = true;
    Object().SetLocalScale(0);
    const std::size_t cut = id.starts_with("b_") ? id.find('x') : std::string::npos;
    textName->SetText(GameUtils::GetTranslateText("name_" + id.substr(0, cut)) +
                      (cut == std::string::npos ? "" : " lv" + id.substr(cut + 1)));
    SpriteController::GetIconSprite(id, [self = Handle<UnlockItemElement>(this)](Sprite sprite) {
        if (!self) return;
        self->imageItem->SetSprite(sprite);
        ScaleTo(self->Object(), 1, 0.25f).Ease(EaseKind::OutBack);
    });
}
