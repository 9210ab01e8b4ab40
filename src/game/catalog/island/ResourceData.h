// Resources such as trees, rocks and ore: what harvesting them costs and gives, and what replaces them.
#pragma once

#include "game/catalog/items/ItemData.h"

struct ResourceData {
    std::string id;
    CountObject cost;
    std::vector<CountObject> costs;  // instead of `cost`, if there are several
    std::vector<CountObject> rewards;
    std::vector<CountArray> randomRewards;  // one of these sets is drawn
    std::vector<int> randomRates;           // cumulative chances of the sets, in percent; the last set gets the rest
    int exp = 0;
    std::string spawn;     // the resource that replaces it; empty if none does
    int cooldown = 0;      // minutes until it can be harvested again
    int respawnRate = 10;  // chance per day that it grows again, in percent; see Mineral::ShouldRespawn
    int unlockLevel = 0;
    std::string unlockQuest;
    std::vector<std::string> createFrom;  // the resources that it replaces
    bool minedBySaw = true;               // the sickle can harvest it, if it costs energy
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
