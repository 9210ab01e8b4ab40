// Progress from a collected lighthouse item: its points, at most one milestone, and the next recipe if it was the
// first of its kind. LighthouseStep::Take saves all of it at once; the popup shows it afterwards.
#pragma once

#include "game/save/player/DataWrapperReward.h"

struct LighthouseProgress {
    int points = 0, lastMilestoneRewarded = 0, itemUnlock = 0;

    static LighthouseProgress Now();
    static std::vector<std::string> Recipes();  // in the order in which they are unlocked
};

struct LighthouseStep {
    std::string toolId;
    LighthouseProgress before, after;
    RewardBatch milestoneReward;  // pending; empty if no milestone was reached

    static LighthouseStep Take(const std::string& toolId);
    bool ReachesMilestone() const { return after.lastMilestoneRewarded > before.lastMilestoneRewarded; }
    bool UnlocksRecipe() const { return after.itemUnlock > before.itemUnlock; }
};
