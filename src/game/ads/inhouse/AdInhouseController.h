// Loads in-house ads, which advertise the publisher's other games, after every login, and opens their screens.
#pragma once

#include "game/ads/inhouse/AdInhousePresenter.h"
#include "runtime/scene/Component.h"
#include "runtime/scene/Singleton.h"
#include "runtime/scene/Template.h"

class AdInhouseController : public Component, public Singleton<AdInhouseController>, public IAdsInterface, public IAdInhouseView {
public:
    AdInhousePresenter& GetPresenter() { return presenter; }
    VyrAdsStore::Slot GetAdsData(VyrAdsType type) const { return presenter.GetAdsData(type); }

    void LoadIconAd() { presenter.LoadAds(VyrAdsType::Icon); }
    void LoadBannerAd() { presenter.LoadAds(VyrAdsType::Banner); }
    void LoadRewardedVideo() override;
    void LoadInterstitial() override;
    bool IsVideoRewardAdsReady() override { return presenter.IsVideoRewardAdsReady(); }
    bool IsInterstitialAdsReady() override { return presenter.IsInterstitialAdsReady(); }
    bool IsBannerAdsReady() const { return presenter.IsBannerAdsReady(); }

    void ShowVideoAds(AdAction onUserEarnedReward, AdAction onAdClosed, AdAction onShowFail) override;
    void ShowInterstitial(AdAction onAdClosed, AdAction onShowFail) override;
    // Returns an icon, banner or square ad for the caller to display, and reports it as shown. Empty if none is ready.
    VyrAdsStore::Slot TakeToShow(VyrAdsType type);

    void OnCreated() override;
    void OnFirstFrame() override;

private:
    void SpawnVideoAds(const VyrAdsData& ad, AdAction onUserEarnedReward, AdAction onAdClosed) override;
    void SpawnInterstitial(const VyrAdsData& ad, AdAction onAdClosed) override;
    void GetConfig();

    Template videoAdsTemplate, interstitialAdsTemplate;  // both are used for portrait and landscape
    AdInhousePresenter presenter{*this};
    DESCRIBE(AdInhouseController, Component, videoAdsTemplate, interstitialAdsTemplate)
};
