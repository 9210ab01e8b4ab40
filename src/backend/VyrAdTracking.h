// Reports each step of an advertisement, from loading to closing, as the event "ads_tracking". Never throws.
#pragma once

#include "backend/VyrAnalytics.h"

// Return the name that the backend uses; the number of an unknown value.
std::string NameOf(AdPlatform platform);
std::string NameOf(AdType type);

class VyrAdTracking {
public:
    using Unit = const std::string&;
    static void LoadAd(AdPlatform platform, AdType type, Unit unit) { Log(platform, type, unit, "load"); }
    static void OnAdLoaded(AdPlatform platform, AdType type, Unit unit) { Log(platform, type, unit, "load_success"); }
    static void OnAdLoadFailed(AdPlatform platform, AdType type, Unit unit) { Log(platform, type, unit, "load_failed"); }
    static void OnAdShow(AdPlatform platform, AdType type, Unit unit) { Log(platform, type, unit, "show"); }
    static void OnAdShowSuccess(AdPlatform platform, AdType type, Unit unit) { Log(platform, type, unit, "show_success"); }
    static void OnAdShowFailed(AdPlatform platform, AdType type, Unit unit) { Log(platform, type, unit, "show_failed"); }
    static void OnAdHidden(AdPlatform platform, AdType type, Unit unit) { Log(platform, type, unit, "hidden"); }
    static void OnAdClick(AdPlatform platform, AdType type, Unit unit) { Log(platform, type, unit, "click"); }
    static void OnAdRevenuePaid(AdPlatform platform, AdType type, Unit unit, double revenue) {
        Log(platform, type, unit, "revenue_paid", revenue);
    }

private:
    static void Log(AdPlatform platform, AdType type, Unit unit, const char* step, std::optional<double> revenue = {});
};
