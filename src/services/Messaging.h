// Interface to push messages for this device.
#pragma once

#include "runtime/base/Json.h"

class Messaging {
public:
    virtual ~Messaging() = default;
    // Calls `onToken` with each new token that addresses this device, and `onMessage` with the sender of each message.
    virtual void Listen(std::function<void(const std::string& token)> onToken,
                        std::function<void(const std::string& sender)> onMessage) = 0;
    // Passes the data of the push message that started the game; empty if there was none. Entries that `then` removes stay removed.
    virtual void LaunchExtras(std::function<void(Json::Object& extras)> then, std::function<void(const std::string&)> onError) = 0;
};
