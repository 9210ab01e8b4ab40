// Tells the backend how the social network is set up.
#pragma once

#include "runtime/base/Standard.h"

class VyrFacebookInfo {
public:
    static std::string GetPluginVersion() { return "0.0.0.2"; }
    static void SetFacebookInfo();
};
