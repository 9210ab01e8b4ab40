// Passes requests for ads to the AdsCoordinator, and reports what happens to the ads.
#pragma once

#include "backend/VyrAds.h"
#include "game/ads/requests/IAdsInterface.h"

class AdsEvents {
public:
    // The callbacks for the earned reward (for an interstitial: for the accepted request), for closing and for a failure.
    using Request = Event<AdAction, AdAction, AdAction>;
    static inline PerRun<Request> OnVideoAdRequested;
    static inline PerRun<Request> OnInterstitialRequested;

    static inline PerRun<Event<std::string, VyrAdsType>> OnAdShown;  // the ad of this source is on screen
    static inline PerRun<Event<std::string, VyrAdsType, const std::exception&>> OnAdFailed;
    static inline PerRun<Event<VyrAdsType, std::string>> OnAdClicked;
    static inline PerRun<Event<VyrAdsType>> OnAdClosed;

    // The request fails if there is no listener.
    static void RaiseVideoAdRequested(AdAction onUserEarnedReward, AdAction onAdClosed, AdAction onShowFail);
    static void RaiseInterstitialRequested(AdAction onShowCompleted, AdAction onAdClosed, AdAction onShowFail);
    static void RaiseAdShown(const std::string& module, VyrAdsType type) { OnAdShown->Invoke(module, type); }
    static void RaiseAdFailed(const std::string& module, VyrAdsType type, const std::exception& why) {
        OnAdFailed->Invoke(module, type, why);
    }
    static void RaiseAdClicked(VyrAdsType type, const std::string& id) { OnAdClicked->Invoke(type, id); }
    static void RaiseAdClosed(VyrAdsType type) { OnAdClosed->Invoke(type); }
};

// The types for the screen's current orientation. A square screen counts as landscape.
bool IsLandScape();
inline VyrAdsType VideoKind() { return IsLandScape() ? VyrAdsType::VideoAdLandscape : VyrAdsType::VideoAdPortrait; }
inline VyrAdsType InterstitialKind() { return IsLandScape() ? VyrAdsType::AdFullLandscape : VyrAdsType::AdFullPortrait; }
