// Sends the settings of the social network to the backend.
#pragma once

#include "runtime/base/Standard.h"

class VyrFacebookInfo {
public:
    static std::string GetPluginVersion() { return "0.0.0.2"; }
    static void SetFacebookInfo();
};
