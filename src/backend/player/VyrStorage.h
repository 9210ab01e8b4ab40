// Key-value storage on the backend for the player.
#pragma once

#include "backend/player/PlayerRequest.h"

class VyrStorage {
public:
    using ErrorAction = PlayerRequest::ErrorAction;

    // Writes the members of a JSON object. While it cannot be sent, only the latest call is queued.
    static void SetData(std::string jsonData);
    // Not queued: lost if it cannot be sent at once.
    static void SetData(std::span<const char> jsonBytes);
    // Without keys, passes all values.
    static void GetData(const std::vector<std::string>& keys, PlayerRequest::TextAction onSuccess, ErrorAction onError = {});
    static void GetDataAll(PlayerRequest::TextAction onSuccess, ErrorAction onError = {}) {
        GetData({}, std::move(onSuccess), std::move(onError));
    }
    static void ClearData(std::function<void()> onSuccess, ErrorAction onError = {});
};
