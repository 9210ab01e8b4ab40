#include "game/shell/kit/PriceButton.h"

#include "game/core/Constants.h"
#include "game/shell/sprites/SpriteController.h"
#include "runtime/ui/Button.h"

REGISTER(PriceButton)

void PriceButton::Show(std::string_view currencyId, int amount) {
    const bool takesGems = amount > 0 && currencyId == Constants::ID::GEM_ID;
    if (!isLocked) Get<Image>()->SetSprite(takesGems ? "UI/button_big_violet" : "UI/button_big_green");
    Get<Button>()->SetCostly(takesGems);
    icon->Object().SetActive(amount > 0);
    if (amount > 0) {
        SpriteController::ShowIcon(icon, currencyId);
        price->SetText(std::to_string(amount));
    } else price->SetKey("Free");
}
