// The track of the lighthouse: what its points earn, and what each of its recipes brings when it opens.
#pragma once

#include "game/catalog/BaseConfigWrapper.h"
#include "game/catalog/items/LighthouseReward.h"

class ConfigWrapperLighthouse : public ConfigWrapper<ConfigWrapperLighthouse> {
public:
    void LoadConfig() override;

    static const std::vector<LighthouseMilestone>& GetLighthouseMilestones() { return Instance().lighthouseReward.milestones; }
    // By the position of the recipe.
    static const std::vector<LighthouseUnlock>& GetLighthouseUnlocks() { return Instance().lighthouseReward.unlocks; }

private:
    LighthouseReward lighthouseReward;
};
