// The piggy bank: it fills while the player spends gems and energy, and can be bought when it is full.
#pragma once

#include "runtime/base/Json.h"

struct PiggyBankData {
    struct TierInfo {
        int tier = 0;
        int maxShow = 0;  // shown more often than this: one tier down
        int maxBuy = 0;   // bought this many times: one tier up
        FIELDS(TierInfo, tier, maxShow, maxBuy)
    };

    std::string questId;
    float energyRate = 0;  // units of energy to spend for one gem in the bank
    float gemRate = 0;     // gems to spend for one gem in the bank
    int lifeTime = 0;      // seconds for which a full bank is offered; 0: no limit
    int cooldownTime = 0;  // seconds until the next piggy bank
    std::vector<TierInfo> tiers;
    FIELDS(PiggyBankData, questId, energyRate, gemRate, lifeTime, cooldownTime, tiers)
};
