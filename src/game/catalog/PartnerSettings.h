// The packaged settings of the partners whose services the game uses.
#pragma once

#include "backend/PartnerInfo.h"

// The text "AdjustSettings".
struct AdjustSettings {
    bool startManually = true;  // by the game, once the backend has said which environment this is
    std::string appToken;
    FIELDS(AdjustSettings, startManually, appToken)
};

// A row of the text "p-tracking": which of the backend's events the attribution service hears, under which token.
struct PTrackingItem {
    std::string eventName;
    std::string eventToken;
    FIELDS(PTrackingItem, eventName, eventToken)
};

// The text "ApplovinSettingData".
struct ApplovinSettingData {
    std::string sdkKey;
    std::vector<MAXInfo::MAXNeworkInfo> networks;
    std::string admobAndroidAppId;
    std::string admobIosAppId;
    FIELDS(ApplovinSettingData, sdkKey, networks, admobAndroidAppId, admobIosAppId)
};

// The text "googleMobileAds".
struct GoogleMobileAdsInfo {
    std::string androidAppId;
    std::string iosAppId;
    std::string pluginVersion;
    std::string androidSdkVersion;
    std::string iosSdkVersion;
    FIELDS(GoogleMobileAdsInfo, androidAppId, iosAppId, pluginVersion, androidSdkVersion, iosSdkVersion)
};

// The text "FacebookSettings".
struct FacebookSettings {
    std::string appId;
    std::string clientToken;
    std::string sdkVersion;
    FIELDS(FacebookSettings, appId, clientToken, sdkVersion)
};
