// The records of all items except currencies.
#pragma once

#include "game/core/CountObject.h"

// One of several sets of rewards.
struct CountArray {
    std::vector<CountObject> array;
    FIELDS(CountArray, array)
};

// "m_…": wood, stone, crops …
struct MaterialData {
    std::string id;
    std::vector<std::string> createFrom;  // its sources
    int toExp = 0;                        // experience for exchanging one
    float gemPerOne = 0;                  // 0: no price
    int unlockLevel = 0;
    bool showOnLevelUp = true;
    int mapId = 0;
    FIELDS(MaterialData, id, createFrom, toExp, gemPerOne, unlockLevel, showOnLevelUp, mapId)
};

// An item that buildings make.
struct CraftableItem {
    std::string id;
    std::vector<CountObject> requirements;
    int craftTime = 0;  // minutes
    int unlockLevel = 0;
    int craftExp = 0;
    CountObject reward;       // given when the item is used
    int harvestQuantity = 1;  // number of items made at a time
    FIELDS(CraftableItem, id, requirements, craftTime, unlockLevel, craftExp, reward, harvestQuantity)
};

// "t_…": tools and food.
struct ToolData : CraftableItem {
    int toExp = 0;
    float gemPerOne = 0;
    bool hideIfLock = false;  // hidden in the inventory until its level is reached, instead of greyed out
    int mapId = 0;

    bool IsFood() const { return reward.id == "ss_000"; }
    FIELDS_AFTER(CraftableItem, ToolData, toExp, gemPerOne, hideIfLock, mapId)
};

// "s_…": rare items that a few buildings and quests require.
struct SpecialItemData {
    std::string id;
    std::vector<std::string> createFrom;
    float gemPerOne = 0;
    int unlockLevel = 0;
    int mapId = 0;
    bool canBuy = true;
    FIELDS(SpecialItemData, id, createFrom, gemPerOne, unlockLevel, mapId, canBuy)
};

// "bs_…": shortens the production of an item.
struct BoosterTimeData : CraftableItem {
    int time = 0;  // seconds saved
    float gemPerOne = 0;
    int mapId = 0;
    FIELDS_AFTER(CraftableItem, BoosterTimeData, time, gemPerOne, mapId)
};

// A box from which the player picks one set of rewards, or gets a random one.
struct PickBoxData {
    std::string id;
    int mapId = 0;
    bool random = false;
    std::vector<CountArray> rewards;
    FIELDS(PickBoxData, id, mapId, random, rewards)
};
