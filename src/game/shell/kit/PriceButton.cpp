#include "game/shell/kit/PriceButton.h"

#include "game/shell/sprites/SpriteController.h"

REGISTER(PriceButton)

void PriceButton::Show(std::string_view currencyId, int amount) {
    icon->Object().SetActive(amount > 0);
    if (amount > 0) {
        SpriteController::ShowIcon(icon, currencyId);
        price->SetText(std::to_string(amount));
    } else price->SetKey("Free");
}
