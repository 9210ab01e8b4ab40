// Settings of the backend client, from the packaged text "VyrSettings".
#pragma once

#include "runtime/base/Json.h"

struct AdUnit {
    std::string adName;
    std::string adUnitId;
    int adFormat = 0;
    FIELDS(AdUnit, adName, adUnitId, adFormat)
};

struct VyrSettings {
    bool autoInit = true;  // request the configuration and log in after the first scene has loaded
    std::string appId;
    bool logRuntime = false;
    int requestTimeOut = 2;             // seconds
    int backgroundInterval = 5000;      // milliseconds between two cycles of EventBackgroundService
    int backgroundIntervalMax = 10000;  // the same after a failed cycle
    bool isMaxEnable = false;
    std::vector<AdUnit> androidMAXUnitIds;
    std::vector<AdUnit> iosMAXUnitIds;
    bool isAdmobEnable = false;
    std::vector<AdUnit> androidAdmobUnitIds;
    std::vector<AdUnit> iosAdmobUnitIds;
    std::string firebaseSDKVersion;
    FIELDS(VyrSettings, autoInit, appId, logRuntime, requestTimeOut, backgroundInterval, backgroundIntervalMax, isMaxEnable,
           androidMAXUnitIds, iosMAXUnitIds, isAdmobEnable, androidAdmobUnitIds, iosAdmobUnitIds, firebaseSDKVersion)

    static std::optional<VyrSettings> LoadSettings();

    // Return the last entry of that name. If there is none, log it and return null.
    const AdUnit* GetMAXAdUnit(std::string_view adName) const;
    const AdUnit* GetAdmobAdUnit(std::string_view adName) const;
};
