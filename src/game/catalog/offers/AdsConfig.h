// The player level from which an advertisement placement is available.
#pragma once

#include "runtime/base/Json.h"

struct AdsConfig {
    std::string adsName;
    int unlockLevel = 0;
    FIELDS(AdsConfig, adsName, unlockLevel)
};
