/*
 * Fills the row for one possible content; its name is looked up under the item's id with "name_"
 * in front.
 */
#include "game/treasures/chests/ChestElement.h"

#include "game/shell/sprites/SpriteController.h"

REGISTER(ChestElement)

void ChestElement::InitData(const CountObject& data, int randomRate) {
    SpriteController::ShowIcon(iconItem, data.id);
    rateText->SetText(std::to_string(randomRate) + "%");
    quantityText->SetText(std::to_string(data.count));
    nameText->SetKey("name_" + data.id);
}
