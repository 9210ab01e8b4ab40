// One value of the configuration that the backend itself keeps for this game. It needs no login.
#pragma once

#include "backend/player/PlayerRequest.h"

class VyrRemoteConfig {
public:
    using ErrorAction = PlayerRequest::ErrorAction;

    // Status -1: there is nobody who could ask; 200: the answer is of no use.
    template<class T> static void GetRemoteConfig(std::string_view key, std::function<void(T)> onSuccess, ErrorAction onError = {}) {
        const auto take = [onSuccess = std::move(onSuccess)](const Json& json) {
            T value{};
            ReadJson(json, value);
            if (onSuccess) onSuccess(std::move(value));
        };
        GetValue(key, take, std::move(onError));
    }
    static std::string GetRemoteConfigUrl();

private:
    static void GetValue(std::string_view key, std::function<void(const Json&)> then, ErrorAction onError);
};
