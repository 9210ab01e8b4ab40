// The configuration of the game's partner SDKs, which the backend checks. Keys, ids and versions are trimmed,
// because pasted text often has spaces around it.
#pragma once

#include "backend/VyrSettings.h"

struct AdjustInfo {
    AdjustInfo() = default;
    AdjustInfo(std::string_view appTokenKey, std::string environment, std::string_view sdkVersion);
    std::string appTokenKey;
    std::string environment;
    std::string sdkVersion;
    FIELDS(AdjustInfo, appTokenKey, environment, sdkVersion)
};

struct IronSourceInfo {
    IronSourceInfo() = default;
    IronSourceInfo(std::string_view appKey, std::string_view sdkVersion);
    std::string appKey;
    std::string sdkVersion;
    FIELDS(IronSourceInfo, appKey, sdkVersion)
};

struct MAXInfo {
    // One of the ad networks behind the mediation.
    struct MAXNeworkInfo {
        std::string network;
        std::string androidVersion;
        std::string iosVersion;
        FIELDS(MAXNeworkInfo, network, androidVersion, iosVersion)
    };

    MAXInfo() = default;
    MAXInfo(std::string_view sdkKey, std::string_view sdkVersion, std::vector<AdUnit> adUnits);
    std::string sdkKey;
    std::string sdkVersion;
    std::vector<AdUnit> adUnits;  // with formats from MAXAdFormat
    FIELDS(MAXInfo, sdkKey, sdkVersion, adUnits)
};

struct AdmobInfo {
    enum class AdmobAdFormat {
        AppOpen = 1,
        Banner,
        Interstitial,
        NativeAd,
        Rewarded,
        RewardedIntersitial,
        CollapsibleBanner,
        Banner300x250
    };

    AdmobInfo() = default;
    AdmobInfo(std::string_view admobAppId, std::vector<AdUnit> adUnits);
    std::string admobAppId;
    std::vector<AdUnit> adUnits;  // with formats from AdmobAdFormat
    FIELDS(AdmobInfo, admobAppId, adUnits)
};

struct FacebookInfo {
    std::string appId;
    std::string clientToken;
    FIELDS(FacebookInfo, appId, clientToken)
};

struct AppInfo {
    std::optional<AdjustInfo> adjustInfo;
    std::optional<IronSourceInfo> ironSourceInfo;
    std::optional<MAXInfo> maxInfo;
    std::optional<AdmobInfo> admobInfo;
    std::optional<FacebookInfo> facebookInfo;
    std::string packageName;
    FIELDS(AppInfo, adjustInfo, ironSourceInfo, maxInfo, admobInfo, facebookInfo, packageName)
};
