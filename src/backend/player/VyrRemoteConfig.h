// Reads single values from the backend's own remote configuration. Needs no login.
#pragma once

#include "backend/player/PlayerRequest.h"

class VyrRemoteConfig {
public:
    using ErrorAction = PlayerRequest::ErrorAction;

    // `onError` gets status -1 if there is no client or no app id, and 200 if the answer cannot be used.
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
