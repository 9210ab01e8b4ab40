// The player's progress with the lighthouse: points, milestones, recipes.
#pragma once

#include "runtime/base/Json.h"

struct LighthouseState {
    int currentPoint = 0;
    std::vector<int> milestones;
    int lastMilestoneRewarded = 0;
    int itemUnlock = 0;
    std::vector<int> unlockRewarded;
    FIELDS(LighthouseState, currentPoint, milestones, lastMilestoneRewarded, itemUnlock, unlockRewarded)
};
