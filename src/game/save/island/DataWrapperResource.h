// Trees, rocks and ores on the current island, by cell. Looking up a cell without a record creates one with an empty id.
#pragma once

#include "game/save/GameData.h"

class DataWrapperResource {
public:
    static Record<ResourceState> GetResourceState(Vector2Int cell);
    static void SetResourceHarvestTimestamp(Vector2Int cell);
    static void SetResourceInitTimestamp(Vector2Int cell);  // called when the resource is placed or has grown again
    static void ReFreshResourceProgress(Vector2Int cell);
};
