// Tells the networks that advertise the game which of their players come far. Fire and forget.
#pragma once

#include "runtime/base/Standard.h"

class Attribution {
public:
    virtual ~Attribution() = default;
    // An event has a token, given out by the service, in place of a name.
    virtual void Event(std::string_view token, const std::map<std::string, std::string>& parameters) = 0;
};
