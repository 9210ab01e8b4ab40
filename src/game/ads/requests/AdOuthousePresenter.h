// All sources of other people's advertisements, asked in turn.
#pragma once

#include "game/ads/requests/IAdsInterface.h"
#include "runtime/base/Handle.h"

class AdOuthousePresenter {
public:
    void AddAdOutHouseController(Handle<IAdsInterface> controller);

    bool IsVideoRewardAdsReady() const;
    bool IsInterstitialAdsReady() const;
    // Whether a source took the request. One that throws has failed; for a video the next one is asked all the same.
    bool ShowVideoAds(const AdAction& onUserEarnedReward, const AdAction& onAdClosed, const AdAction& onShowFail) const;
    bool ShowInterstitial(const AdAction& onShowCompleted, const AdAction& onAdClosed, const AdAction& onShowFail) const;

private:
    std::vector<Handle<IAdsInterface>> outHouseControllers;
};
