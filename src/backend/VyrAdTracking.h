// Reports every step in the life of an advertisement as the event "ads_tracking". It never fails its caller.
#pragma once

#include "backend/VyrAnalytics.h"

// As the backend spells them; a number for what it does not know.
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
