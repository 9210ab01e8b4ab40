// Requests about the application itself: available updates, the versions of the SDKs in it, and its ad units.
#pragma once

#include "backend/UpdateInfo.h"
#include "backend/VyrClient.h"
#include "backend/VyrUtils.h"

struct SdkInfo {
    std::string name;
    std::string version;
    Json otherData = Json::Object{};
    FIELDS(SdkInfo, name, version, otherData)
};

struct SDKVersion {
    std::string vyrSdk;
    std::string adjustSdk;
    std::string ironSourceSdk;
    std::string maxSdk;
    std::string admobSdk;
    std::string firebaseSdk;
    std::string facebookSdk;
    std::string runtimeVersion = VyrUtils::GetAppVersion();
    FIELDS(SDKVersion, vyrSdk, adjustSdk, ironSourceSdk, maxSdk, admobSdk, firebaseSdk, facebookSdk, runtimeVersion)
    bool operator==(const SDKVersion&) const = default;

    // The setters can be chained: SDKVersion().SetMaxSdkVersion("12.1").SetAdmobSdkVersion("23.0")
    SDKVersion& SetVyrSDKVersion(std::string version) { return vyrSdk = std::move(version), *this; }
    SDKVersion& SetAdjustSdkVersion(std::string version) { return adjustSdk = std::move(version), *this; }
    SDKVersion& SetIronSourceSdkVersion(std::string version) { return ironSourceSdk = std::move(version), *this; }
    SDKVersion& SetMaxSdkVersion(std::string version) { return maxSdk = std::move(version), *this; }
    SDKVersion& SetAdmobSdkVersion(std::string version) { return admobSdk = std::move(version), *this; }
    SDKVersion& SetFirebaseSdkVersion(std::string version) { return firebaseSdk = std::move(version), *this; }
    SDKVersion& SetFacebookSdkVersion(std::string version) { return facebookSdk = std::move(version), *this; }
};

enum class MAXAdFormat { Banner = 1, Interstitial = 2, MREC = 3, Native = 4, Rewarded = 5, CollapsibleBanner = 6, AppOpen = 7 };

class VyrApp {
public:
    using ErrorAction = VyrClient::ErrorAction;

    // Calls one of the three callbacks, unless there is no client.
    static void GetUpdate(const std::string& lang, std::function<void(const UpdateInfo&)> then, std::function<void()> onNothing,
                          ErrorAction onError);

    static void SetSDKVersion(const SDKVersion& versions, std::function<void()> then, ErrorAction onError);
    static void SetSdkInfo(const std::vector<SdkInfo>& infos, std::function<void()> then, ErrorAction onError);
    static void SendSdkInfo(const std::string& name, const std::string& version, const Json& otherData = Json::Object{});
    static void SendAdjustSdkInfo(const std::string& version, const Json& otherData = Json::Object{}) {
        SendSdkInfo("adjustSdk", version, otherData);
    }
    static void SendAdmobSdkInfo(const std::string& version, const Json& otherData = Json::Object{}) {
        SendSdkInfo("admobSdk", version, otherData);
    }

    // The ad units that the backend assigns to this game; empty if the request fails.
    using AdUnitIds = std::map<MAXAdFormat, std::vector<std::string>>;
    static void GetMaxAdUnitIds(std::function<void(const AdUnitIds&)> then, ErrorAction onError);
};
