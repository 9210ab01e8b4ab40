// Everything the player can hold besides currencies, as the texts describe it.
#pragma once

#include "game/core/CountObject.h"

// One set of rewards out of several.
struct CountArray {
    std::vector<CountObject> array;
    FIELDS(CountArray, array)
};

// "m_…": wood, stone, crops …
struct MaterialData {
    std::string id;
    std::vector<std::string> createFrom;  // what yields it
    int toExp = 0;                        // experience for one when it is exchanged
    float gemPerOne = 0;                  // 0: has no price
    int unlockLevel = 0;
    bool showOnLevelUp = true;
    int mapId = 0;
    FIELDS(MaterialData, id, createFrom, toExp, gemPerOne, unlockLevel, showOnLevelUp, mapId)
};

// What workshops make.
struct CraftableItem {
    std::string id;
    std::vector<CountObject> requirements;
    int craftTime = 0;  // minutes
    int unlockLevel = 0;
    int craftExp = 0;
    CountObject reward;       // what using it gives
    int harvestQuantity = 1;  // how many one craft makes
    FIELDS(CraftableItem, id, requirements, craftTime, unlockLevel, craftExp, reward, harvestQuantity)
};

// "t_…": tools and food.
struct ToolData : CraftableItem {
    int toExp = 0;
    float gemPerOne = 0;
    bool hideIfLock = false;  // not even greyed in the inventory before its level
    int mapId = 0;

    bool IsFood() const { return reward.id == "ss_000"; }
    FIELDS_AFTER(CraftableItem, ToolData, toExp, gemPerOne, hideIfLock, mapId)
};

// "s_…": rare things that a few buildings and quests ask for.
struct SpecialItemData {
    std::string id;
    std::vector<std::string> createFrom;
    float gemPerOne = 0;
    int unlockLevel = 0;
    int mapId = 0;
    bool canBuy = true;
    FIELDS(SpecialItemData, id, createFrom, gemPerOne, unlockLevel, mapId, canBuy)
};

// "bs_…": makes a running craft end sooner.
struct BoosterTimeData : CraftableItem {
    int time = 0;  // seconds taken off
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
