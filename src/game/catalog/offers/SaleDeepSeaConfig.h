// A ladder of offers, each bought with a pack of its own.
#pragma once

#include "game/core/CountObject.h"

struct SaleDeepSeaReward {
    int index = 0;
    CountObject rewards;
    std::string packName;
    FIELDS(SaleDeepSeaReward, index, rewards, packName)
};

struct SaleDeepSeaConfig {
    std::string questId;
    int lifeTime = 0;  // minutes
    std::vector<SaleDeepSeaReward> rewardsData;
    FIELDS(SaleDeepSeaConfig, questId, lifeTime, rewardsData)
};
