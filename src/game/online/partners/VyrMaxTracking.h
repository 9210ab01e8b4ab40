// Reports the ad mediation's events to the backend.
#pragma once

#include "backend/VyrAnalytics.h"
#include "services/Mediation.h"

class VyrMaxTracking : public Referable {
public:
    // Called before the first scene. Further calls do nothing.
    static void Initialize();
    static void LoadAd(AdType type, const std::string& unit);
    static void ShowAd(AdType type, const std::string& unit);

    VyrMaxTracking();

private:
    void TrackFullScreen(AdFormat format, AdType type, bool& isClicked);
    void TrackInline(AdFormat format, AdType type);
    void TrackLoadsAndRevenue(AdFormat format, AdType type);

    // Only the first click on a full-screen advertisement counts.
    bool isIntersitialClicked = false;
    bool isRewardedVideoClicked = false;
};
