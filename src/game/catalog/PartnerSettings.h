// The packaged settings of third-party services.
#pragma once

#include "backend/PartnerInfo.h"

// The text "AdjustSettings".
struct AdjustSettings {
    bool startManually = true;  // the game starts the service after the backend has reported the environment
    std::string appToken;
    FIELDS(AdjustSettings, startManually, appToken)
};

// A row of the text "p-tracking": a backend event that is also sent to the attribution service, and its token there.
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
