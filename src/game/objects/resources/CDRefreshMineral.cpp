#include "game/objects/resources/CDRefreshMineral.h"

#include "game/catalog/island/ConfigWrapperResource.h"
#include "game/core/Constants.h"
#include "game/island/GridBuildSystem.h"
#include "game/save/DataController.h"
#include "game/save/GameUtils.h"
#include "game/save/PlayerPrefController.h"
#include "game/save/TimeManager.h"
#include "game/save/island/DataWrapperResource.h"
#include "game/save/player/DataWrapperItem.h"
#include "game/shell/SceneRoles.h"
#include "game/shell/missing/ResourceMissingSingle.h"
#include "game/shell/sounds/AudioManager.h"
#include "runtime/base/Strings.h"

REGISTER(CDRefreshMineral)

namespace {
constexpr std::int64_t freeSeconds = 30;
constexpr std::int64_t secondsPerGem = 300;

int PriceOf(std::int64_t left) { return left > freeSeconds ? int((left + secondsPerGem - 1) / secondsPerGem) : 0; }

std::string Clocked(std::int64_t seconds) {
    if (seconds > 3600) return Format("{0}h{1:00}m", {std::to_string(seconds / 3600), std::to_string(seconds / 60 % 60)});
    if (seconds > 60) return Format("{0}m{1:00}s", {std::to_string(seconds / 60), std::to_string(seconds % 60)});
    return std::to_string(seconds) + "s";
}
}

void CDRefreshMineral::OnEnabled() {
    const Vector2Int cell = GridBuildSystem::WorldToCell(Object().Position());
    resourceState = DataWrapperResource::GetResourceState(cell);
    if (resourceState->timeStampInit == 0) DataWrapperResource::SetResourceInitTimestamp(cell);
    countDownPanel->SetActive(true);
    StartRoutine(CountDown());
}

std::int64_t CDRefreshMineral::SecondsLeft() const {
    const auto data = ConfigWrapperResource::GetResourceData(mineral->ID());
    return resourceState->timeStampInit + std::int64_t(data->cooldown) * 60 - TimeManager::UnixTimeNow();
}

Routine CDRefreshMineral::CountDown() {
    for (std::int64_t left = SecondsLeft(); left >= 1; left = SecondsLeft()) {
        ShowTime(left);
        co_await RealSeconds(1);
    }
    // Nobody pays for what has just become ready.
    if (ResourceMissingSingle::HasInstance()) ResourceMissingSingle::Instance()->Withdraw(Constants::ID::GEM_ID);
    RefreshResource();
}

void CDRefreshMineral::ShowTime(std::int64_t left) {
    const int price = PriceOf(left);
    textCountDown->SetText(Clocked(left));
    iconGem->SetActive(price > 0);
    textGem->SetText(price > 0 ? std::to_string(price) : GameUtils::GetTranslateText("Free"));
}

void CDRefreshMineral::OnClick() {
    const int price = PriceOf(SecondsLeft());
    if (price == 0) return ForceComplete();
    ResourceMissingSingle::Instance()->Show(std::string(Constants::ID::GEM_ID), price, [self = Handle(this)] {
        if (self) self->ForceComplete();
    });
}

void CDRefreshMineral::OnClickUseGem() {
    const int price = PriceOf(SecondsLeft());
    if (DataWrapperItem::Gem() < price) {
        PlayerPrefController::DemandIAP = "finish_time";
        OpenGemOffers();
        return;
    }
    if (price > 0) {
        GameUtils::LogCurrencySpend(Constants::ID::GEM_ID, "reduce_time_" + mineral->ID(), price);
        DataWrapperItem::RemoveItem(Constants::ID::GEM_ID, price);
    }
    ForceComplete();
}

void CDRefreshMineral::ForceComplete() {
    AudioManager::PlaySfx(finishGemClip);
    RefreshResource();
}

void CDRefreshMineral::RefreshResource() {
    countDownPanel->SetActive(false);
    StopAllRoutines();
    mineral->GrowUp();
    DataController::SaveData(true);
}
