// Sends the settings of the ad network to the backend.
#pragma once

#include "game/catalog/PartnerSettings.h"

class VyrAdmobInfo {
public:
    static std::string GetPluginVersion() { return "0.0.0.4"; }
    static void SetAdmobInfo();
    static GoogleMobileAdsInfo GetGoogleMobileAdsSettingData() { return GetGoogleMobileAdsInfoFromResources(); }
    // Returns empty settings if the packaged text is missing or invalid.
    static GoogleMobileAdsInfo GetGoogleMobileAdsInfoFromResources();
};
