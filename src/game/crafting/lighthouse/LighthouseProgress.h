// What one collected lighthouse item brings: its points, at most one milestone, and the next recipe if it was the first
// of its kind. All of it is in the save at once; the popup shows the step afterwards.
#pragma once

#include "game/save/player/DataWrapperReward.h"

struct LighthouseProgress {
    int points = 0, lastMilestoneRewarded = 0, itemUnlock = 0;

    static LighthouseProgress Now();
    static std::vector<std::string> Recipes();  // in the order in which they open
};

struct LighthouseStep {
    std::string toolId;
    LighthouseProgress before, after;
    RewardBatch milestoneReward;  // owed, if one was reached

    static LighthouseStep Take(const std::string& toolId);
    bool ReachesMilestone() const { return after.lastMilestoneRewarded > before.lastMilestoneRewarded; }
    bool UnlocksRecipe() const { return after.itemUnlock > before.itemUnlock; }
};
