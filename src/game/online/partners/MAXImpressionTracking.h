// One paid advertisement becomes three reports: for analytics, for attribution and for the backend. The remote value
// "log_ads_enable" switches all of them off, and a revenue of a dollar or more is taken for a mistake.
#pragma once

#include "services/Mediation.h"

// Who has seen it.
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
