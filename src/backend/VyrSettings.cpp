/*
 * Loads the packaged settings and looks up Android ad units by name. A missing text gives no
 * settings, while parsing errors are left to the caller.
 */
#include "backend/VyrSettings.h"

#include "runtime/base/Content.h"
#include "runtime/base/Log.h"

std::optional<VyrSettings> VyrSettings::LoadSettings() {
    const auto text = Content::Read("texts/VyrSettings.json");
    if (!text) return {};
    return FromJson<VyrSettings>(*text);
}

// Searches from the back so that the last duplicate wins. The result points into the list and is
// valid only while that list is unchanged.
static const AdUnit* Find(const std::vector<AdUnit>& units, std::string_view adName, std::string_view kind) {
    const auto found = std::find_if(units.rbegin(), units.rend(), [&](const AdUnit& unit) { return unit.adName == adName; });
    if (found != units.rend()) return &*found;
    LogError("[VyrSettings] Not found " + std::string(kind) + " with name: '" + std::string(adName) + "'");
    return nullptr;
}

const AdUnit* VyrSettings::GetMAXAdUnit(std::string_view adName) const { return Find(androidMAXUnitIds, adName, "MaxAdUnit"); }
const AdUnit* VyrSettings::GetAdmobAdUnit(std::string_view adName) const { return Find(androidAdmobUnitIds, adName, "AdmobAdUnit"); }
