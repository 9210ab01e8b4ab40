#include "game/shell/kit/ItemCard.h"

#include "game/shell/sprites/SpriteController.h"

REGISTER(ItemCard)

void ItemCard::Show(std::string_view id, int count) {
    SpriteController::ShowIcon(icon, id);
    name->SetKey("name_" + std::string(id));
    amount->SetText("×" + std::to_string(count));
    amount->Object().SetActive(count > 0);
    lock->SetActive(false);
}

void ItemCard::ShowLocked(std::string_view why) {
    reason->SetText(std::string(why));
    lock->SetActive(true);
}
