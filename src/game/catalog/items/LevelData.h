// What the player needs to rise from a level, and gets for rising to it.
#pragma once

#include "game/core/CountObject.h"

struct LevelData {
    int level = 0;
    int expNeed = 0;
    int maxFarm = 0;  // how many plots may be dug
    std::vector<CountObject> rewards;
    FIELDS(LevelData, level, expNeed, maxFarm, rewards)
};
