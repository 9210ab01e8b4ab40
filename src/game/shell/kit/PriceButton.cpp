#include "game/shell/kit/PriceButton.h"

#include "game/core/Constants.h"
#include "game/shell/sprites/SpriteController.h"
#include "runtime/base/Clock.h"
#include "runtime/base/Tween.h"
#include "runtime/ui/Button.h"

REGISTER(PriceButton)

namespace {
constexpr double secondsToNoticePrice = 1.5;
}

void PriceButton::Show(std::string_view currencyId, int amount) {
    const bool takesGems = amount > 0 && currencyId == Constants::ID::GEM_ID;
    if (!isLocked) Get<Image>()->SetSprite(takesGems ? "UI/button_big_violet" : "UI/button_big_green");
    Get<Button>()->SetCostly(takesGems);
    icon->Object().SetActive(amount > 0);
    if (amount > 0) {
        SpriteController::ShowIcon(icon, currencyId);
        price->SetText(std::to_string(amount));
    } else price->SetKey("Free");
    const double now = Clock::RealSeconds();
    // Buying what an order lacks makes it free only until the next order is shown, within the same click. That locks nothing.
    if (takesGems && freeSince && Button::WasAnyClicked(std::min(secondsToNoticePrice, now - *freeSince))) LockBriefly();
    if (amount > 0) freeSince.reset();
    else if (!freeSince) freeSince = now;
}

void PriceButton::LockBriefly() {
    const Handle<Button> button = Get<Button>();
    button->SetInteractable(false);
    Tween::StopAll(this);
    Tween::Delayed(this, float(secondsToNoticePrice), [button] { button->SetInteractable(true); }).RealTime();
}
