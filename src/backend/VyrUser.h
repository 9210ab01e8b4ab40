// What the backend knows about the player.
#pragma once

#include "backend/VyrClient.h"

class VyrUser {
public:
    using ErrorAction = VyrClient::ErrorAction;

    // Where the player came from: the shop or advertisement that led to this installation.
    static void UpdateInstallChannel(const std::string& installChannel, const std::string& userClassify, ErrorAction onError = {});
    static void UpdateUATracking(const std::string& installChannel, const std::string& campaign, const std::string& userClassify, ErrorAction onError = {});
};
