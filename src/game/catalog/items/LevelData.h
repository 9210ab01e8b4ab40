// What the player needs to rise from a level, and gets for rising to it.
#pragma once

#include "game/core/CountObject.h"

struct LevelData {
    static constexpr int highest = 1000;  // whatever a text or a save says
    void AfterRead() { level = std::clamp(level, 0, highest); }

    int level = 0;
    int expNeed = 0;
    int maxFarm = 0;  // how many plots may be dug
    std::vector<CountObject> rewards;
    FIELDS(LevelData, level, expNeed, maxFarm, rewards)
};
