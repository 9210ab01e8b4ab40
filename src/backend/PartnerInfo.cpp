/*
 * Builds the partner records and trims their keys, ids and versions on the way in. `environment`
 * is taken as it is, and a record that is filled member by member is not trimmed.
 */
#include "backend/PartnerInfo.h"

#include "runtime/base/Text.h"

// Works on its own list and hands it back. The constructors move their list in, so the units are
// not copied again.
static std::vector<AdUnit> WithTrimmedIds(std::vector<AdUnit> units) {
    for (AdUnit& unit : units) unit.adUnitId = std::string(Trim(unit.adUnitId));
    return units;
}

AdjustInfo::AdjustInfo(std::string_view appTokenKey, std::string environment, std::string_view sdkVersion)
    : appTokenKey(Trim(appTokenKey)), environment(std::move(environment)), sdkVersion(Trim(sdkVersion)) {}

IronSourceInfo::IronSourceInfo(std::string_view appKey, std::string_view sdkVersion) : appKey(Trim(appKey)), sdkVersion(Trim(sdkVersion)) {}

MAXInfo::MAXInfo(std::string_view sdkKey, std::string_view sdkVersion, std::vector<AdUnit> adUnits)
    : sdkKey(Trim(sdkKey)), sdkVersion(Trim(sdkVersion)), adUnits(WithTrimmedIds(std::move(adUnits))) {}

AdmobInfo::AdmobInfo(std::string_view admobAppId, std::vector<AdUnit> adUnits)
    : admobAppId(Trim(admobAppId)), adUnits(WithTrimmedIds(std::move(adUnits))) {}
