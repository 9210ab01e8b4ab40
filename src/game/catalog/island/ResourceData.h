// Trees, rocks, ore and the like: what harvesting them costs and gives, and what comes after them.
#pragma once

#include "game/catalog/items/ItemData.h"

struct ResourceData {
    std::string id;
    CountObject cost;
    std::vector<CountObject> costs;  // when there are several
    std::vector<CountObject> rewards;
    std::vector<CountArray> randomRewards;  // one set of them is drawn
    std::vector<int> randomRates;           // percent up to which each set is drawn, adding up
    int exp = 0;
    std::string spawn;     // what takes its place; none: it is gone
    int cooldown = 0;      // minutes until it can be harvested again
    int respawnRate = 10;  // percent per day that it comes back on a completed island
    int unlockLevel = 0;
    std::string unlockQuest;
    std::vector<std::string> createFrom;  // what it is the `spawn` of
    bool minedBySaw = true;
    FIELDS(ResourceData, id, cost, costs, rewards, randomRewards, randomRates, exp, spawn, cooldown, respawnRate, unlockLevel, unlockQuest,
           createFrom, minedBySaw)
};

// Harvesting for gems or for watched advertisements instead of the usual cost.
struct ResourceAdsData {
    std::string id;
    std::string priceId = "ss_001";
    int price = 0;
    int adsCount = 0;
    FIELDS(ResourceAdsData, id, priceId, price, adsCount)
};
