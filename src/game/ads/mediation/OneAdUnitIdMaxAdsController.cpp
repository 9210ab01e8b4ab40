/*
 * Runs the loading cycle with a fixed unit per format, keeping just its name and whether it is
 * loading, and asking the SDK whether an ad is there. SetMaxConfig must come before SetAdUnitId,
 * which reads disableAutoRetry.
 */
#include "game/ads/mediation/OneAdUnitIdMaxAdsController.h"

#include "game/ads/mediation/MaxAdsRouterTracking.h"

void OneAdUnitIdMaxAdsController::SetAdUnitId(AdFormat format, Unit unit) {
    adUnitIds[format] = unit;
    if (!unit.empty() && maxConfig.disableAutoRetry) DisableAutoRetries(unit);
    // Sends both formats each time; one that is not set yet is skipped.
    ApplyDisableB2BAdUnitIds({adUnitIds.rewarded, adUnitIds.interstitial});
}

std::string OneAdUnitIdMaxAdsController::TakeUnitToLoad(AdFormat format) {
    const std::string& unit = adUnitIds[format];
    if (unit.empty()) MaxAdsRouterTracking::LoadNoAdUnitId(format);
    if (unit.empty() || isLoading[format] || Holds(format, unit)) return "";
    isLoading[format] = true;
    return unit;
}

bool OneAdUnitIdMaxAdsController::MayRetry(AdFormat format, Unit, int failures) {
    const int limit = maxConfig.*MaxFormat::Of(format).retryMax;
    // With a limit of 10, the tenth failure is still retried and the eleventh is not.
    return limit <= 0 || failures <= limit;
}

std::string OneAdUnitIdMaxAdsController::ReadyUnit(AdFormat format) { return Holds(format, adUnitIds[format]) ? adUnitIds[format] : ""; }

std::string OneAdUnitIdMaxAdsController::UnitToShow(AdFormat format) {
    const std::string unit = ReadyUnit(format);
    if (unit.empty()) LogNotReady(format, " (" + adUnitIds[format] + ")");
    return unit;
}
