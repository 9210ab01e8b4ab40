// The player's data on the backend.
#pragma once

#include "backend/player/PlayerRequest.h"

// The members of a profile. The backend uses the same names.
enum class PropertyPreset { name, avatar, facebookId, email, firebaseId, lang, userType, fcmToken, scene, deviceName, vyrid, receiveData };

struct Property {
    PropertyPreset name;
    Json value;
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

// The link through which the game was installed on a device.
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

    // Sent in order. Queued while the player is not logged in or there is no network, until the game ends.
    static void SetUserProperties(const std::vector<Property>& properties);
    static void SetUserPropertiesByName(const std::map<std::string, Json>& properties);
    // Store the game's own data beside the profile.
    static void SetCustomData(const std::map<std::string, Json>& parameters);
    static void SetCustomData(std::string jsonData);

    // Pass JSON text. Without fields or keys, it contains all data.
    static void GetProperties(const std::vector<PropertyPreset>& fields, TextAction onSuccess, ErrorAction onError = {});
    static void GetProperties(std::function<void(UserProperties)> onSuccess, ErrorAction onError = {});
    static void GetCustomData(const std::vector<std::string>& keys, TextAction onSuccess, ErrorAction onError = {});

    // Inviting friends. If a request fails, the callback is not called.
    static void GetInviteCode(TextAction onComplete);
    static void GetInviteCount(std::function<void(int)> onComplete);
    static void GetInviteLink(TextAction onComplete);
    static std::string GetInviteReferrerCode(std::string_view inviteCode) { return Http::Encode("inviteCode=" + std::string(inviteCode)); }
    static void GetInviteReferrerCode(TextAction onComplete);

    // The token that addresses push messages to this device. It is stored, and sent to the backend after every login.
    static void SetFcmToken(const std::string& fcmToken, std::function<void()> then = {}, ErrorAction onError = {});
    static std::string GetFcmToken();
    static void SaveFcmToken(std::string_view fcmToken);
    static void SendFcmTokenFromCache() { SetFcmToken(GetFcmToken()); }

    // Report where the player came from: the store or advertisement that led to this installation.
    static void UpdateInstallChannel(const std::string& installChannel, const std::string& userClassify, ErrorAction onError = {});
    static void UpdateUATracking(const std::string& installChannel, const std::string& campaign, const std::string& userClassify,
                                 ErrorAction onError = {});
    // `referrer` is a URL query, and is sent as it is.
    static void LogInstallReferrer(std::string_view referrer);
    static std::string GetReferrer(std::string_view link);
    // Reports the first deep link of a run that arrives while the player is logged in, and ignores all others.
    static void SendDeepLink(std::string_view deepLink);
};
