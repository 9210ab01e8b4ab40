/*
 * Offers energy for a rewarded video during a limited time. Enabling the component and later data
 * changes lead to OfferIfReady, which starts the countdown routine if an ad is available and not
 * cooling down. The offer ends in one of two ways: the routine runs out and starts the cooldown,
 * or OnCompleteWatchAds grants the reward and stops the routine.
 */
#include "game/hud/EnergyAdButton.h"

#include "game/ads/AdsController.h"
#include "game/core/MessageManager.h"
#include "game/core/RemoteSettings.h"
#include "game/online/FirebaseServiceController.h"
#include "game/rewards/Rewards.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/player/DataWrapperItem.h"
#include "runtime/base/Clock.h"

REGISTER(EnergyAdButton)

namespace {
constexpr int lowEnergy = 20;
constexpr float offerSeconds = 30;

bool IsLowOnEnergy() { return DataWrapperItem::Energy() <= lowEnergy; }
int EnergyForAVideo() { return RemoteSettings::GetAdsReward(Constants::AdsName::ENERGY).intValue; }
}

void EnergyAdButton::OnEnabled() {
    MessageManager::SubscribeWhileEnabled(QenMessageType::OnDataChange, this);
    btnAds->Object().SetActive(false);
    if (IsLowOnEnergy()) OfferIfReady();
}

void EnergyAdButton::HandleMessage(const Message&) {
    // While the button is visible, data changes are ignored; otherwise each of them would restart
    // the countdown.
    if (!btnAds->Object().IsActiveSelf() && (IsLowOnEnergy() || RemoteSettings::ShouldEnergyAdsAlwaysShow())) OfferIfReady();
}

void EnergyAdButton::OfferIfReady() {
    const auto ads = AdsController::Instance();
    if (!ads || ads->GetAdsCooldownSecond(Constants::AdsName::ENERGY) > 0 || !ads->IsRewardVideoAdsReady()) return;
    // An older countdown may still be running while the button is hidden, and two of them would
    // both drive the same button.
    StopRoutine(showAdsRoutine);
    showAdsRoutine = StartRoutine(ShowAdsButton());
}

Routine EnergyAdButton::ShowAdsButton() {
    // Below the unlock level, the button stays hidden, but the cooldown starts all the same.
    btnAds->Object().SetActive(DataWrapperInfo::Level() >= btnAds->UnlockLevel());
    textReward->SetText("+" + std::to_string(EnergyForAVideo()));
    FirebaseServiceController::Instance()->LogAdsShow(std::string(Constants::AdsName::ENERGY));
    // A running ad keeps the loop alive after the time is up, so the button is not withdrawn while
    // the player watches. With 10 seconds left, the fill is 10 / 30, a third.
    for (float left = offerSeconds; left > 0 || AdsController::IsAdRunning(); left -= Clock::FrameSeconds()) {
        adsCooldown->SetFillAmount(left / offerSeconds);
        co_await NextFrame();
    }
    btnAds->Object().SetActive(false);
    // An offer that was ignored until it ran out also starts the cooldown.
    AdsController::Instance()->SetCoolDownAds(Constants::AdsName::ENERGY);
}

void EnergyAdButton::OnCompleteWatchAds() {
    Rewards::Grant({{{Constants::ID::ENERGY_ID, EnergyForAVideo()}}, "ads_energy", std::string(Constants::GroupVyr::ADS)},
                   btnAds->Object());
    // The stopped routine does not reach its own ending, so the button has to be hidden here.
    StopRoutine(showAdsRoutine);
    btnAds->Object().SetActive(false);
}
