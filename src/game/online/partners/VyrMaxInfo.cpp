/*
 * Gathers the ad mediation's key, version, ad units and network settings and sends them to
 * VyrPartners. SetMaxInfo takes the units from the packaged settings and logs exceptions; a direct
 * call of SendMaxInfo takes the caller's units and lets exceptions through. Missing settings are
 * replaced by default values.
 */
#include "game/online/partners/VyrMaxInfo.h"

#include "backend/VyrPartners.h"
#include "game/core/TextAssetHolder.h"
#include "services/Mediation.h"
#include "services/Service.h"

void VyrMaxInfo::SetMaxInfo() {
    try {
        SendMaxInfo(GetMAXAdUnits());
    } catch (const std::exception& error) {
        LogInfo(std::string("SetMaxInfo error: ") + error.what());
    }
}

void VyrMaxInfo::SendMaxInfo(const std::vector<AdUnit>& maxUnitIds) {
    const ApplovinSettingData settings = GetAppLovinSettingData();
    // The service may be absent; the version is then sent as an empty string.
    const Mediation* mediation = Service<Mediation>::Find();
    // The networks are written to text and parsed again, so that they are nested as JSON and not
    // as one quoted string.
    VyrPartners::SetMAXInfo({settings.sdkKey, mediation ? mediation->Version() : "", maxUnitIds},
                            Json::Object{{"networks", Json::Parse(ToJson(settings.networks))},
                                         {"pluginVersion", GetPluginVersion()},
                                         {"admobAndroidAppId", settings.admobAndroidAppId},
                                         {"admobIosAppId", settings.admobIosAppId}});
}

std::vector<AdUnit> VyrMaxInfo::GetMAXAdUnits() { return VyrSettings::LoadSettings().value_or(VyrSettings()).androidMAXUnitIds; }

std::optional<ApplovinSettingData> VyrMaxInfo::GetApplovinSettingDataFromResources() {
    try {
        const std::string text = TextAssetHolder::GetTextAssetContent("ApplovinSettingData");
        if (!text.empty()) return FromJson<ApplovinSettingData>(text);
    } catch (const std::exception& error) {
        LogWarning(std::string("Failed to load SDK key from ApplovinSettingData.json: ") + error.what());
    }
    // Reached with a warning after an exception, and silently when the text is empty.
    return {};
}
