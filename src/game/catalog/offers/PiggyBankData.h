// A bank that fills while the player spends, and can be bought when full.
#pragma once

#include "runtime/base/Json.h"

struct PiggyBankData {
    struct TierInfo {
        int tier = 0;
        int maxShow = 0;  // so many times shown: a tier down
        int maxBuy = 0;   // so many times bought: a tier up
        FIELDS(TierInfo, tier, maxShow, maxBuy)
    };

    std::string questId;
    float energyRate = 0;
    float gemRate = 0;
    int lifeTime = 0;      // seconds that a full bank is offered; 0: for ever
    int cooldownTime = 0;  // seconds until the next one
    std::vector<TierInfo> tiers;
    FIELDS(PiggyBankData, questId, energyRate, gemRate, lifeTime, cooldownTime, tiers)
};
