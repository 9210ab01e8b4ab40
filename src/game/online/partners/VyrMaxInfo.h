// Sends the settings of the ad mediation to the backend.
#pragma once

#include "game/catalog/PartnerSettings.h"

class VyrMaxInfo {
public:
    static std::string GetPluginVersion() { return "0.0.2.8"; }
    // Sends them with the ad units of the packaged settings.
    static void SetMaxInfo();
    static void SendMaxInfo(const std::vector<AdUnit>& maxUnitIds);

    static std::vector<AdUnit> GetMAXAdUnits();
    static ApplovinSettingData GetAppLovinSettingData() { return GetApplovinSettingDataFromResources().value_or(ApplovinSettingData()); }
    // Returns nothing if the packaged text is missing or invalid.
    static std::optional<ApplovinSettingData> GetApplovinSettingDataFromResources();
};
