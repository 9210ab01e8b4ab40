// Keys and values that the backend keeps for the player.
#pragma once

#include "backend/player/PlayerRequest.h"

class VyrStorage {
public:
    using ErrorAction = PlayerRequest::ErrorAction;

    // A JSON object. While nobody is logged in, or there is no network, the newest one waits.
    static void SetData(std::string jsonData);
    // At once or not at all.
    static void SetData(std::span<const char> jsonBytes);
    // No keys mean all.
    static void GetData(const std::vector<std::string>& keys, PlayerRequest::TextAction onSuccess, ErrorAction onError = {});
    static void GetDataAll(PlayerRequest::TextAction onSuccess, ErrorAction onError = {}) {
        GetData({}, std::move(onSuccess), std::move(onError));
    }
    static void ClearData(std::function<void()> onSuccess, ErrorAction onError = {});
};
