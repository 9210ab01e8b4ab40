// Examples of how to connect an ad network. These two never have an ad.
#pragma once

#include "game/ads/requests/IAdsInterface.h"
#include "runtime/scene/Component.h"

class EmptyAdNetwork : public Component, public IInterstitialAd, public IVideoRewardAd {
public:
    bool IsInterstitialAdsReady() override { return false; }
    void LoadInterstitial() override {}
    void ShowInterstitial(AdAction, AdAction) override {}
    bool IsVideoRewardAdsReady() override { return false; }
    void LoadRewardedVideo() override {}
    void ShowVideoAds(AdAction, AdAction, AdAction) override {}
};

class SampleIronSourceAdsController : public EmptyAdNetwork {
    DESCRIBE(SampleIronSourceAdsController, Component)
};

class SampleMAXAdsController : public EmptyAdNetwork {
    DESCRIBE(SampleMAXAdsController, Component)
};

// The place to initialise an ad network that needs it.
class AdmobInitialization {
public:
    static void InitAdmobSDKVersion() {}
};
