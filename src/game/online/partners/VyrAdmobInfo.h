// Tells the backend how the advertising network is set up.
#pragma once

#include "game/catalog/PartnerSettings.h"

class VyrAdmobInfo {
public:
    static std::string GetPluginVersion() { return "0.0.0.4"; }
    static void SetAdmobInfo();
    // Empty where the packaged text is missing or broken.
    static GoogleMobileAdsInfo GetGoogleMobileAdsSettingData();
};
