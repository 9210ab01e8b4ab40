// Shows ads from outside networks. Asks its sources one after the other.
#pragma once

#include "game/ads/requests/IAdsInterface.h"
#include "runtime/base/Handle.h"

class AdOuthousePresenter {
public:
    void AddAdOutHouseController(Handle<IAdsInterface> controller);

    bool IsVideoRewardAdsReady() const;
    bool IsInterstitialAdsReady() const;
    // Both return whether a source accepted the request. If a source throws, the request fails; for a video, the next
    // source is asked nevertheless.
    bool ShowVideoAds(const AdAction& onUserEarnedReward, const AdAction& onAdClosed, const AdAction& onShowFail) const;
    bool ShowInterstitial(const AdAction& onShowCompleted, const AdAction& onAdClosed, const AdAction& onShowFail) const;

private:
    std::vector<Handle<IAdsInterface>> outHouseControllers;
};
