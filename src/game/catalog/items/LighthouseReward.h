// The rewards of the lighthouse: for its points, and for each of its recipes.
#pragma once

#include "game/core/CountObject.h"

struct LighthouseMilestone {
    int point = 0;
    std::vector<CountObject> rewards;
    FIELDS(LighthouseMilestone, point, rewards)
};

struct LighthouseUnlock {
    int index = 0;
    std::vector<CountObject> rewards;
    FIELDS(LighthouseUnlock, index, rewards)
};

struct LighthouseReward {
    std::vector<LighthouseMilestone> milestones;
    std::vector<LighthouseUnlock> unlocks;
    FIELDS(LighthouseReward, milestones, unlocks)
};
