// Mini events: short discounts that follow each other in a loop.
#pragma once

#include "runtime/base/Json.h"

struct MiniEventLoop {
    std::string id;
    int cooldown = 0;  // minutes from the event's end to the next event
    FIELDS(MiniEventLoop, id, cooldown)
};

struct MiniEventConfig {
    std::string id;
    int duration = 0;         // minutes
    float rate = 0;           // factor for the price, time or amount: 0.7 is a discount of 30%, 2 doubles
    int restartDuration = 0;  // minutes
    int restartAdsCount = 0;
    int restartPrice = 0;  // in gems
    FIELDS(MiniEventConfig, id, duration, rate, restartDuration, restartAdsCount, restartPrice)
};

struct MiniEventConfigWrapper {
    std::string unlockQuest;
    std::vector<MiniEventConfig> events;
    FIELDS(MiniEventConfigWrapper, unlockQuest, events)
};
