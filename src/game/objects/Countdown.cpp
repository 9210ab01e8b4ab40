#include "game/objects/Countdown.h"

#include "game/core/Constants.h"
#include "game/core/Utils.h"
#include "game/save/GameUtils.h"
#include "game/save/PlayerPrefController.h"
#include "game/save/player/DataWrapperItem.h"
#include "runtime/base/Strings.h"

REGISTER(Countdown)

int Countdown::PriceOf(std::int64_t secondsLeft) {
    constexpr std::int64_t freeSeconds = 30, secondsPerGem = 300;
    return secondsLeft > freeSeconds ? int((secondsLeft + secondsPerGem - 1) / secondsPerGem) : 0;
}

bool Countdown::PayToFinish(std::int64_t secondsLeft, const std::string& id, void (*offer)()) {
    const int price = PriceOf(secondsLeft);
    if (DataWrapperItem::Gem() < price) {
        PlayerPrefController::DemandIAP = "finish_time";
        offer();
        return false;
    }
    if (price > 0) {
        GameUtils::LogCurrencySpend(Constants::ID::GEM_ID, "reduce_time_" + id, price);
        DataWrapperItem::RemoveItem(Constants::ID::GEM_ID, price);
    }
    return true;
}

void Countdown::Show(std::int64_t secondsLeft) {
    textCountDown->SetText(TimeText(secondsLeft));
    btnFinish->Show(Constants::ID::GEM_ID, PriceOf(secondsLeft));
}

std::string Countdown::TimeText(std::int64_t seconds) const {
    if (!isShort) return Utils::FormatTimeSecond(seconds);
    if (seconds > 3600) return Format("{0}h{1:00}m", {std::to_string(seconds / 3600), std::to_string(seconds / 60 % 60)});
    if (seconds > 60) return Format("{0}m{1:00}s", {std::to_string(seconds / 60), std::to_string(seconds % 60)});
    return std::to_string(seconds) + "s";
}
