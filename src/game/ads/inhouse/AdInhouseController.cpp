/*
 * Connects the scene with the presenter: requests to load or show go to the presenter, which calls
 * back SpawnVideoAds or SpawnInterstitial to open the dialog. Stored ads must be loaded before the
 * config is requested, because the config handler requests only the types that are missing.
 */
#include "game/ads/inhouse/AdInhouseController.h"

#include "game/ads/inhouse/VyrInterstitialAds.h"
#include "game/ads/inhouse/VyrVideoAds.h"
#include "game/ads/requests/AdsEvents.h"

REGISTER(AdInhouseController)

void AdInhouseController::OnCreated() {
    Register(this);
    // If another instance is already registered, this duplicate removes itself.
    if (Instance() != Handle(this)) Destroy(Object());
}

void AdInhouseController::OnFirstFrame() {
    presenter.Model().LoadData();
    VyrClient::onLoginSuccess->Add(this, &AdInhouseController::GetConfig);
    // The login may have happened before this component subscribed, in which case the event alone
    // would come too late.
    if (const VyrClient* client = VyrClient::GetInstance(); client && client->IsLoggedIn()) GetConfig();
}

void AdInhouseController::GetConfig() {
    VyrAds::GetConfig(IfAlive(this, [this](const std::optional<VyrAds::AdsConfig>& config) {
        // Without an answer, default settings are applied.
        presenter.Model().HandleConfigLoaded(config.value_or(VyrAds::AdsConfig()));
    }));
}

void AdInhouseController::LoadRewardedVideo() { presenter.LoadAds(VideoKind()); }
void AdInhouseController::LoadInterstitial() { presenter.LoadAds(InterstitialKind()); }

void AdInhouseController::ShowVideoAds(AdAction onUserEarnedReward, AdAction onAdClosed, AdAction onShowFail) {
    presenter.ShowVideoAds(VideoKind(), onUserEarnedReward, onAdClosed, onShowFail);
}

void AdInhouseController::ShowInterstitial(AdAction onAdClosed, AdAction onShowFail) {
    presenter.ShowInterstitial(InterstitialKind(), onAdClosed, onShowFail);
}

VyrAdsStore::Slot AdInhouseController::TakeToShow(VyrAdsType type) {
    // Taken before ShowIconAd, which requests the next ad and thereby clears the stored one.
    const VyrAdsStore::Slot ad = GetAdsData(type);
    presenter.ShowIconAd(type);
    return ad;
}

void AdInhouseController::SpawnVideoAds(const VyrAdsData& ad, AdAction onUserEarnedReward, AdAction onAdClosed) {
    SystemDialog::Open<VyrVideoAds>(videoAdsTemplate.Key())->Init(ad, onUserEarnedReward, onAdClosed);
}

void AdInhouseController::SpawnInterstitial(const VyrAdsData& ad, AdAction onAdClosed) {
    // The reward callback is empty, since an interstitial grants nothing here.
    SystemDialog::Open<VyrInterstitialAds>(interstitialAdsTemplate.Key())->Init(ad, {}, onAdClosed);
}
