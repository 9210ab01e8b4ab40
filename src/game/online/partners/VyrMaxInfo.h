// Tells the backend how the mediation is set up.
#pragma once

#include "game/catalog/PartnerSettings.h"

class VyrMaxInfo {
public:
    static std::string GetPluginVersion() { return "0.0.2.8"; }
    // With the units of the packaged settings.
    static void SetMaxInfo();
    static void SendMaxInfo(const std::vector<AdUnit>& maxUnitIds);

    static std::vector<AdUnit> GetMAXAdUnits();
    static ApplovinSettingData GetAppLovinSettingData();
};
