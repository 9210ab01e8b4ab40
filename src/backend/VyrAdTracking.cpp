#include "backend/VyrAdTracking.h"

void VyrAdTracking::Log(AdPlatform platform, AdType type, Unit unit, const char* step, std::optional<double> revenue) {
    try {
        std::vector<Parameter> parameters{{"adPlatform", NameOf(platform)}, {"adType", NameOf(type)}, {"adUnitId", unit}, {"type", step}};
        if (revenue) parameters.emplace_back("revenue", *revenue);
        VyrAnalytics::LogEvent("ads_tracking", parameters);
    } catch (const std::exception&) {
        // Ignored, because a failed report must not interrupt an advertisement.
    }
}
