// A reward for every day on which the player comes back.
#pragma once

#include "game/core/CountObject.h"

struct DailyRewardConfig {
    std::string questID;
    int activeTime = 0;  // seconds
    std::vector<CountObject> config;
    FIELDS(DailyRewardConfig, questID, activeTime, config)
};
