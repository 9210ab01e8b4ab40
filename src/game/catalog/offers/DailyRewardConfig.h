// The daily reward calendar: a reward for every day on which the player comes back.
#pragma once

#include "game/core/CountObject.h"

struct DailyRewardConfig {
    std::string questID;
    int activeTime = 0;  // seconds
    std::vector<CountObject> config;

    void AfterRead() {
        if (activeTime < 1) throw WrongValueError("activeTime must be at least 1");
        if (config.size() < 7) throw WrongValueError("a calendar needs seven gifts");
    }
    FIELDS(DailyRewardConfig, questID, activeTime, config)
};
