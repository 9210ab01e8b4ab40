/*
 * Fills one reward slot in two steps: the amount and its colour at once, the icon when its sprite
 * arrives.
 */
#include "game/quests/main/QuestElementReward.h"

#include "game/shell/sprites/SpriteController.h"

REGISTER(QuestElementReward)

void QuestElementReward::InitData(const std::string& itemId, int count, std::optional<Color> color) {
    if (count < 1) return;
    id = itemId;
    Object().SetActive(true);
    quantity->SetText(std::to_string(count));
    quantity->SetTint(color.value_or(usualColor));
    icon->SetEnabled(false);
    SpriteController::GetIconSprite(id, [self = Handle(this), itemId](Sprite sprite) {
        // By then the component may be gone or may show another item, so a late sprite is dropped.
        if (!self || self->id != itemId) return;
        self->icon->SetSprite(sprite);
        self->icon->SetEnabled(true);
    });
}
