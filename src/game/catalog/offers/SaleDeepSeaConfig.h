// The deep-sea sale: a series of offers, each bought with its own pack.
#pragma once

#include "game/core/CountObject.h"

struct SaleDeepSeaReward {
    int index = 0;
    CountObject rewards;
    std::string packName;
    FIELDS(SaleDeepSeaReward, index, rewards, packName)
};

struct SaleDeepSeaConfig {
    std::string questId;  // empty: there is no sale
    int lifeTime = 0;     // minutes
    std::vector<SaleDeepSeaReward> rewardsData;

    void AfterRead() {
        if (!questId.empty() && (lifeTime < 1 || rewardsData.empty()))
            throw WrongValueError("a sale needs rewardsData and a lifeTime of at least 1");
    }
    FIELDS(SaleDeepSeaConfig, questId, lifeTime, rewardsData)
};
