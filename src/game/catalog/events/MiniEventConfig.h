// Short discounts that follow each other in a loop.
#pragma once

#include "runtime/base/Json.h"

struct MiniEventLoop {
    std::string id;
    int cooldown = 0;  // minutes from its end to the next one
    FIELDS(MiniEventLoop, id, cooldown)
};

struct MiniEventConfig {
    std::string id;
    int duration = 0;  // minutes
    float rate = 0;    // the share of the cost or time that remains
    int restartDuration = 0;
    int restartAdsCount = 0;
    int restartPrice = 0;  // in gems
    FIELDS(MiniEventConfig, id, duration, rate, restartDuration, restartAdsCount, restartPrice)
};

struct MiniEventConfigWrapper {
    std::string unlockQuest;
    std::vector<MiniEventConfig> events;
    FIELDS(MiniEventConfigWrapper, unlockQuest, events)
};
