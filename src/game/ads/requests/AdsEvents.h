// Where requests for advertisements meet whoever serves them, and where their fate is told.
#pragma once

#include "backend/VyrAds.h"
#include "game/ads/requests/IAdsInterface.h"

class AdsEvents {
public:
    // With what follows the reward (of an interstitial: its handing over), the closing, and a failure.
    using Request = Event<AdAction, AdAction, AdAction>;
    static inline PerRun<Request> OnVideoAdRequested;
    static inline PerRun<Request> OnInterstitialRequested;

    static inline PerRun<Event<std::string, VyrAdsType>> OnAdShown;  // it is on the screen, from this source
    static inline PerRun<Event<std::string, VyrAdsType, const std::exception&>> OnAdFailed;
    static inline PerRun<Event<VyrAdsType, std::string>> OnAdClicked;
    static inline PerRun<Event<VyrAdsType>> OnAdClosed;

    // A request that nobody hears, or whose listener throws, fails.
    static void RaiseVideoAdRequested(AdAction onUserEarnedReward, AdAction onAdClosed, AdAction onShowFail);
    static void RaiseInterstitialRequested(AdAction onShowCompleted, AdAction onAdClosed, AdAction onShowFail);
    static void RaiseAdShown(const std::string& module, VyrAdsType type) { OnAdShown->Invoke(module, type); }
    static void RaiseAdFailed(const std::string& module, VyrAdsType type, const std::exception& why) {
        OnAdFailed->Invoke(module, type, why);
    }
    static void RaiseAdClicked(VyrAdsType type, const std::string& id) { OnAdClicked->Invoke(type, id); }
    static void RaiseAdClosed(VyrAdsType type) { OnAdClosed->Invoke(type); }
};

// The kinds that fit the screen as it is held now. A square one counts as wide.
bool IsLandScape();
inline VyrAdsType VideoKind() { return IsLandScape() ? VyrAdsType::VideoAdLandscape : VyrAdsType::VideoAdPortrait; }
inline VyrAdsType InterstitialKind() { return IsLandScape() ? VyrAdsType::AdFullLandscape : VyrAdsType::AdFullPortrait; }
