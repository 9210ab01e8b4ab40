// Interfaces of a source of full-screen ads.
#pragma once

#include "runtime/base/Standard.h"

// Callback for an ad that was watched, was closed or could not be shown. It may be empty.
using AdAction = std::function<void()>;
inline void CallIfGiven(const AdAction& action) {
    if (action) action();
}

class IVideoRewardAd {
public:
    virtual ~IVideoRewardAd() = default;
    virtual void LoadRewardedVideo() = 0;
    virtual bool IsVideoRewardAdsReady() = 0;
    virtual void ShowVideoAds(AdAction onUserEarnedReward, AdAction onAdClosed, AdAction onShowFail) = 0;
};

class IInterstitialAd {
public:
    virtual ~IInterstitialAd() = default;
    virtual bool IsInterstitialAdsReady() = 0;
    virtual void LoadInterstitial() = 0;
    virtual void ShowInterstitial(AdAction onAdClosed, AdAction onShowFail) = 0;
};

class IAdsInterface : public IVideoRewardAd, public IInterstitialAd {};
