// Rewards for watched advertisements, each better than the one before; one ladder per player class.
#pragma once

#include "game/core/CountObject.h"

struct AdsRelaxConfig {
    static constexpr int stepCount = 20;

    int level = 0;  // of the player, from which it is offered
    std::vector<CountObject> rewards;
    FIELDS(AdsRelaxConfig, level, rewards)
};
