// Messages that are pushed to this device.
#pragma once

#include "runtime/base/Json.h"

class Messaging {
public:
    virtual ~Messaging() = default;
    // From now on: under which token the device is reached, and from whom messages come.
    virtual void Listen(std::function<void(const std::string& token)> onToken,
                        std::function<void(const std::string& sender)> onMessage) = 0;
    // What the tapped message that opened the game has brought along, by key; else empty. What is removed stays removed.
    virtual void LaunchExtras(std::function<void(Json::Object& extras)> then, std::function<void(const std::string&)> onError) = 0;
};
