// Messages that are pushed to this device.
#pragma once

#include "runtime/base/Standard.h"

class Messaging {
public:
    virtual ~Messaging() = default;
    // From now on: under which token the device is reached, and from whom messages come.
    virtual void Listen(std::function<void(const std::string& token)> onToken,
                        std::function<void(const std::string& sender)> onMessage) = 0;
};
