// The daily reward calendar: a reward for every day on which the player comes back.
#pragma once

#include "game/core/CountObject.h"

struct DailyRewardConfig {
    std::string questID;
    int activeTime = 0;  // seconds
    std::vector<CountObject> config;

    void AfterRead() {
        if (activeTime < 1) throw WrongValueError("a calendar without time would be over for good");
        if (config.size() < 7) throw WrongValueError("a calendar has seven gifts");
    }
    FIELDS(DailyRewardConfig, questID, activeTime, config)
};
