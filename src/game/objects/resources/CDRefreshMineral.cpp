#include "game/objects/resources/CDRefreshMineral.h"

#include "game/catalog/island/ConfigWrapperResource.h"
#include "game/core/Constants.h"
#include "game/island/GridBuildSystem.h"
#include "game/save/DataController.h"
#include "game/save/TimeManager.h"
#include "game/save/island/DataWrapperResource.h"
#include "game/shell/missing/ResourceMissingSingle.h"
#include "game/shell/sounds/AudioManager.h"

REGISTER(CDRefreshMineral)

void CDRefreshMineral::OnEnabled() {
    const Vector2Int cell = GridBuildSystem::WorldToCell(Object().Position());
    resourceState = DataWrapperResource::GetResourceState(cell);
    if (resourceState->timeStampInit == 0) DataWrapperResource::SetResourceInitTimestamp(cell);
    countDownPanel->Object().SetActive(true);
    StartRoutine(CountDown());
}

std::int64_t CDRefreshMineral::SecondsLeft() const {
    const auto data = ConfigWrapperResource::GetResourceData(mineral->ID());
    return TimeManager::ClampToNow(resourceState->timeStampInit) + std::int64_t(data->cooldown) * 60 - TimeManager::UnixTimeNow();
}

Routine CDRefreshMineral::CountDown() {
    for (std::int64_t left = SecondsLeft(); left >= 1; left = SecondsLeft()) {
        countDownPanel->Show(left);
        co_await RealSeconds(1);
    }
    RefreshResource();
}

void CDRefreshMineral::OnClick() {
    const int price = Countdown::PriceOf(SecondsLeft());
    if (price == 0) return ForceComplete();
    // The last callback closes the popup once the countdown has ended, so that nobody pays for nothing.
    ResourceMissingSingle::Instance()->Show(
        std::string(Constants::ID::GEM_ID), price, [self = Handle(this)] { self->ForceComplete(); },
        [self = Handle(this)] { return self && self->IsActive() && self->SecondsLeft() >= 1; });
}

void CDRefreshMineral::OnClickUseGem() {
    if (Countdown::PayToFinish(SecondsLeft(), mineral->ID())) ForceComplete();
}

void CDRefreshMineral::ForceComplete() {
    AudioManager::PlaySfx(finishGemClip);
    RefreshResource();
}

void CDRefreshMineral::RefreshResource() {
    countDownPanel->Object().SetActive(false);
    StopAllRoutines();
    mineral->GrowUp();
    DataController::SaveData(true);
}
