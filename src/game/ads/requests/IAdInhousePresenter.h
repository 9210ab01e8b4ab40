// Interface to the in-house ads, of which one of each type is kept loaded.
#pragma once

#include "backend/VyrAds.h"
#include "game/ads/requests/IAdsInterface.h"

class IAdInhousePresenter {
public:
    virtual ~IAdInhousePresenter() = default;
    virtual bool IsVideoRewardAdsReady() const = 0;
    virtual bool IsInterstitialAdsReady() const = 0;
    virtual bool HasInStock(VyrAdsType type) const = 0;
    virtual void LoadAds(VyrAdsType type) = 0;
    // Both return whether the ad is on screen now.
    virtual bool ShowVideoAds(VyrAdsType type, AdAction onUserEarnedReward, AdAction onAdClosed, AdAction onShowFail) = 0;
    virtual bool ShowInterstitial(VyrAdsType type, AdAction onAdClosed, AdAction onShowFail) = 0;
};
