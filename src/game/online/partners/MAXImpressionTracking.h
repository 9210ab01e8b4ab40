// Reports the revenue of an ad to analytics, attribution and the backend. Does nothing if the remote value
// "log_ads_enable" is off, or if the revenue is a dollar or more, which is taken for a mistake.
#pragma once

#include "services/Mediation.h"

// Describes the player who saw the ad.
struct ImpressionAudience {
    std::string targetLevel, group, subGroup, userType;
};

class MAXImpressionTracking {
public:
    static void LogImpression(const AdInfo& info, const std::string& adUnitId, const ImpressionAudience& audience);
};

class FirebaseImpressionTracking {
public:
    static void LogImpression(const std::string& adPlatform, const AdInfo& info, const std::string& currency);
};

class AdjustImpressionTracking {
public:
    static void LogImpression(const std::string& source, const AdInfo& info, const std::string& currency);
};

class VyrImpressionTracking {
public:
    static std::string GetPluginVersion() { return "0.0.1.2"; }
    static void PluginInfo();
    static void LogImpression(const std::string& adPlatform, const AdInfo& info, const std::string& adUnitId,
                              const ImpressionAudience& audience);
};
