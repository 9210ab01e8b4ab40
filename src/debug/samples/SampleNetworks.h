// How an advertising network would join in, shown by two that never have an advertisement.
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

// Where a network that needs it would be started.
class AdmobInitialization {
public:
    static void InitAdmobSDKVersion() {}
};
