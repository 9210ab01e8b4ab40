// What the backend knows about the player.
#pragma once

#include "backend/player/PlayerRequest.h"

// What a profile consists of. The backend knows each part by the name it has here.
enum class PropertyPreset { name, avatar, facebookId, email, firebaseId, lang, userType, fcmToken, scene, deviceName, vyrid, receiveData };

struct Property {
    PropertyPreset name;
    std::string value;
};

struct UserProperties {
    std::string id, name, avatar, facebookId, email, lang, userType, fcmToken, scene, deviceName, vyrid;
    std::map<std::string, Json> data;  // the custom data
    double iapRevenue = 0;
    int iapCount = 0;
    double maxIAP = 0, avgIAP = 0;
    FIELDS(UserProperties, id, name, avatar, facebookId, email, lang, userType, fcmToken, scene, deviceName, vyrid, data, iapRevenue,
           iapCount, maxIAP, avgIAP)
};

// Which link led to the installation on a device.
struct ReferrerData {
    std::string appId, deviceId;
    int os = 0;
    std::string version, referrer;
    static ReferrerData Of(const LoginInfo& login, std::string referrer) {
        return {login.appId, login.deviceId, login.os, login.version, std::move(referrer)};
    }
    FIELDS(ReferrerData, appId, deviceId, os, version, referrer)
};

class VyrUser {
public:
    using ErrorAction = VyrClient::ErrorAction;
    using TextAction = PlayerRequest::TextAction;

    // While nobody is logged in, or there is no network, these wait, in order, until the run ends.
    static void SetUserProperties(const std::vector<Property>& properties);
    static void SetUserPropertiesByName(const std::map<std::string, Json>& properties);
    // Whatever the game wants to keep beside the profile.
    static void SetCustomData(const std::map<std::string, Json>& parameters);
    static void SetCustomData(std::string jsonData);

    // As JSON text; no fields or keys mean all.
    static void GetProperties(const std::vector<PropertyPreset>& fields, TextAction onSuccess, ErrorAction onError = {});
    static void GetProperties(std::function<void(UserProperties)> onSuccess, ErrorAction onError = {});
    static void GetCustomData(const std::vector<std::string>& keys, TextAction onSuccess, ErrorAction onError = {});

    // Inviting friends. What fails calls nothing.
    static void GetInviteCode(TextAction onComplete);
    static void GetInviteCount(std::function<void(int)> onComplete);
    static void GetInviteLink(TextAction onComplete);
    static std::string GetInviteReferrerCode(std::string_view inviteCode) { return Http::Encode("inviteCode=" + std::string(inviteCode)); }
    static void GetInviteReferrerCode(TextAction onComplete);

    // Under which pushed messages reach this device. Kept, and told to the backend after every login.
    static void SetFcmToken(const std::string& fcmToken, std::function<void()> then = {}, ErrorAction onError = {});
    static std::string GetFcmToken();
    static void SaveFcmToken(std::string_view fcmToken);
    static void SendFcmTokenFromCache() { SetFcmToken(GetFcmToken()); }

    // Where the player came from: the shop or advertisement that led to this installation.
    static void UpdateInstallChannel(const std::string& installChannel, const std::string& userClassify, ErrorAction onError = {});
    static void UpdateUATracking(const std::string& installChannel, const std::string& campaign, const std::string& userClassify,
                                 ErrorAction onError = {});
    // The referrer is a query itself.
    static void LogInstallReferrer(std::string_view referrer);
    static std::string GetReferrer(std::string_view link);
    // Reports the first link of a run that comes while somebody is logged in.
    static void SendDeepLink(std::string_view deepLink);
};
