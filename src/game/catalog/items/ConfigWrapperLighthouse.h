// The rewards of the lighthouse: for its points, and for unlocking each of its recipes.
#pragma once

#include "game/catalog/BaseConfigWrapper.h"
#include "game/catalog/items/LighthouseReward.h"

class ConfigWrapperLighthouse : public ConfigWrapper<ConfigWrapperLighthouse> {
public:
    void LoadConfig() override;

    static const std::vector<LighthouseMilestone>& GetLighthouseMilestones() { return Instance().lighthouseReward.milestones; }
    // Indexed by recipe.
    static const std::vector<LighthouseUnlock>& GetLighthouseUnlocks() { return Instance().lighthouseReward.unlocks; }

private:
    LighthouseReward lighthouseReward;
};
