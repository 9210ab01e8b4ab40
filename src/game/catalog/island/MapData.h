// The islands, and the bridges between an island's zones.
#pragma once

#include "game/core/CountObject.h"

struct MapData {
    int mapId = 0;           // 1 is the home island
    std::string finalQuest;  // if empty, the island counts as completed from the start
    std::string lastHiddenQuest;
    int unlockLevel = 0;
    std::string unlockQuest;
    std::vector<CountObject> rewards;
    std::string dialogId;
    bool lockByPreviousMap = false;  // locked until the previous island is completed
    FIELDS(MapData, mapId, finalQuest, lastHiddenQuest, unlockLevel, unlockQuest, rewards, dialogId, lockByPreviousMap)
};

struct BridgeData {
    int mapId = 0;
    std::string id;
    int unlockLevel = 1;
    std::string unlockQuest = "q1_01";
    std::vector<CountObject> requirements;
    FIELDS(BridgeData, mapId, id, unlockLevel, unlockQuest, requirements)
};
