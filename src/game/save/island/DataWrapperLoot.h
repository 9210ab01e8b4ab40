// Loot that lies on the current island, one pile per cell.
#pragma once

#include "game/save/GameData.h"

class DataWrapperLoot {
public:
    static void AddLoot(std::string_view id, RecordList<CountObject> items, Vector2Int cell);
    static void RemoveLoot(Vector2Int cell);
    static Record<LootState> GetLootAtPos(Vector2Int cell);
};
