// Reports to the backend every step that the mediation tells of.
#pragma once

#include "backend/VyrAnalytics.h"
#include "services/Mediation.h"

class VyrMaxTracking : public Referable {
public:
    // Before the first scene. Once is enough.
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
