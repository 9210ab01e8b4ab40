// The player's progress at the lighthouse, before and after an item is collected. The popup shows the difference.
#pragma once

#include "game/save/player/DataWrapperReward.h"

struct LighthouseProgress {
    int points = 0, lastMilestoneRewarded = 0, itemUnlock = 0;

    static LighthouseProgress Now();
    static std::vector<std::string> Recipes();  // in the order in which they are unlocked
};

// The progress from one collected item: its points, at most one milestone, and the next recipe if the item is the first of its kind.
struct LighthouseStep {
    std::string toolId;
    LighthouseProgress before, after;
    RewardBatch milestoneReward;  // pending; empty if no milestone was reached

    // Adds the progress. All of it is written in one save.
    static LighthouseStep Take(const std::string& toolId);
    bool ReachesMilestone() const { return after.lastMilestoneRewarded > before.lastMilestoneRewarded; }
    bool UnlocksRecipe() const { return after.itemUnlock > before.itemUnlock; }
};
