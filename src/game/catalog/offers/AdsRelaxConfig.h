// A series of rewards for watching advertisements, each better than the one before. There is one series per player class.
#pragma once

#include "game/core/CountObject.h"

struct AdsRelaxConfig {
    static constexpr int stepCount = 20;

    int level = 0;  // player level from which the series is offered
    std::vector<CountObject> rewards;
    FIELDS(AdsRelaxConfig, level, rewards)
};
