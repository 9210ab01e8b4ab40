// From which level of the player a placement offers its videos.
#pragma once

#include "runtime/base/Json.h"

struct AdsConfig {
    std::string adsName;
    int unlockLevel = 0;
    FIELDS(AdsConfig, adsName, unlockLevel)
};
