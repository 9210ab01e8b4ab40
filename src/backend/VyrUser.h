// What the backend knows about the player.
#pragma once

#include "backend/VyrClient.h"

// What a profile consists of. The backend knows each part by the name it has here.
enum class PropertyPreset { name, avatar, facebookId, email, firebaseId, lang, userType, fcmToken, scene, deviceName, vyrid, receiveData };

struct Property {
    PropertyPreset name;
    std::string value;
};

class VyrUser {
public:
    using ErrorAction = VyrClient::ErrorAction;

    // While nobody is logged in, or there is no network, this waits, in order, until the run ends.
    static void SetUserProperties(const std::vector<Property>& properties);

    // Under which pushed messages reach this device. Kept, and told to the backend after every login.
    static void SetFcmToken(const std::string& fcmToken, std::function<void()> then = {}, ErrorAction onError = {});
    static std::string GetFcmToken();
    static void SendFcmTokenFromCache() { SetFcmToken(GetFcmToken()); }

    // Where the player came from: the shop or advertisement that led to this installation.
    static void UpdateInstallChannel(const std::string& installChannel, const std::string& userClassify, ErrorAction onError = {});
    static void UpdateUATracking(const std::string& installChannel, const std::string& campaign, const std::string& userClassify,
                                 ErrorAction onError = {});
};
