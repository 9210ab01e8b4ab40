// A player level: the experience needed to complete it, and the rewards for reaching it.
#pragma once

#include "game/core/CountObject.h"

struct LevelData {
    static constexpr int highest = 1000;  // higher levels in texts and saves are limited to this
    void AfterRead() { level = std::clamp(level, 0, highest); }

    int level = 0;
    int expNeed = 0;
    int maxFarm = 0;  // number of farm plots that the player may have
    std::vector<CountObject> rewards;
    FIELDS(LevelData, level, expNeed, maxFarm, rewards)
};
