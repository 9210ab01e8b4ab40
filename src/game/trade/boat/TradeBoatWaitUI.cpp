#include "game/trade/boat/TradeBoatWaitUI.h"

#include "game/core/Constants.h"
#include "game/core/RemoteSettings.h"
#include "game/core/Utils.h"
#include "game/save/DataController.h"
#include "game/save/GameUtils.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/player/DataWrapperItem.h"
#include "game/shell/SceneRoles.h"
#include "game/trade/OrderBoard.h"

REGISTER(TradeBoatWaitUI)

namespace {
constexpr float gemsPerVideo = 3;

OrderBoard BoatBoard() { return OrderBoard("os_1"); }
int MinutesPerVideo() { return std::max(1, RemoteSettings::GetAdsReward(Constants::AdsName::ADS_TRADE_BOAT).intValue); }
}

void TradeBoatWaitUI::Show(std::function<void()> whenPaidOff) {
    if (BoatBoard().SecondsLeft() == 0) return;
    onEndTime = std::move(whenPaidOff);
    Open();
    btnAds->Object().SetActive(DataWrapperInfo::Level() >= btnAds->UnlockLevel());
    StopAllRoutines();
    StartRoutine(IECountDown());
}

Routine TradeBoatWaitUI::IECountDown() {
    const int minutes = MinutesPerVideo();
    textAds->SetKey("reduce_minute", {std::to_string(minutes)});
    while (const std::int64_t left = BoatBoard().SecondsLeft()) {
        price = int(std::ceil(float(left) / 60 * gemsPerVideo / float(minutes)));
        btnGem->Show(Constants::ID::GEM_ID, price);
        textCooldown->SetText(Utils::FormatTimeSecond(left));
        co_await RealSeconds(1);
    }
    RunTweenClosePopup();
}

void TradeBoatWaitUI::OnClickEnd() {
    if (!BoatBoard().HasComplete()) return RunTweenClosePopup();
    if (DataWrapperItem::Gem() < price) return OpenGemOffers();
    DataWrapperItem::SetGem(DataWrapperItem::Gem() - price);
    BoatBoard().Renew();
    GameUtils::LogCurrencySpend(Constants::ID::GEM_ID, "trade_boat_wait", price);
    RunTweenClosePopup();
    if (onEndTime) onEndTime();
}

void TradeBoatWaitUI::OnWatchedAds() {
    const auto board = BoatBoard().State();
    if (!board) return;
    board->initTimeStamp -= std::int64_t(MinutesPerVideo()) * 60;
    DataController::SaveData(true);
}
