// Everything that the player builds or places: the levels of buildings, decorations, animals and crops.
#pragma once

#include "game/core/CountObject.h"

// One level of a building.
struct BuildingData {
    std::string id;
    int level = 0;
    int unlockLevel = 0;
    std::string unlockQuest;
    bool buildable = true;
    std::vector<CountObject> requirements;
    std::vector<std::string> canCraft;
    int baseEnergy = 0;
    int storage = 0;
    int maxFood = 0;
    CountObject reward = CountObject::Zero();
    int exp = 0;
    bool isSpawned = false;  // exists on the island from the start
    std::string unlockRewardQuest;
    int cooldownTime = 0;         // seconds between two rewards
    int craftRate = 100;          // produced amount in percent
    int craftTimeReduceRate = 0;  // reduction of the production time in percent
    FIELDS(BuildingData, id, level, unlockLevel, unlockQuest, buildable, requirements, canCraft, baseEnergy, storage, maxFood, reward, exp,
           isSpawned, unlockRewardQuest, cooldownTime, craftRate, craftTimeReduceRate)
};

struct DecorationData {
    std::string id;
    CountObject cost;
    int unlockLevel = 0;
    int maxQuantity = 0;  // how many the player can buy; 0: not for sale
    CountObject reward;   // of one charge
    int cooldown = 0;     // minutes until the next charge
    int maxCharge = 0;    // below 1: the decoration gives no rewards
    FIELDS(DecorationData, id, cost, unlockLevel, maxQuantity, reward, cooldown, maxCharge)
};

struct AnimalData {
    std::string id;
    CountObject requirement;  // its feed
    int harvestTime = 0;      // minutes from feeding to the product
    CountObject reward;
    int gemPerOne = 0;
    int unlockLevel = 0;
    FIELDS(AnimalData, id, requirement, harvestTime, reward, gemPerOne, unlockLevel)
};

struct PlantData {
    std::string id;
    int harvestTime = 0;  // minutes from seed to harvest
    CountObject reward;
    int exp = 0;
    int unlockLevel = 0;
    FIELDS(PlantData, id, harvestTime, reward, exp, unlockLevel)
};
