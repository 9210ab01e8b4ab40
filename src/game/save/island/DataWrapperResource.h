// Trees, rocks and ores of the island being played, by cell. A cell that has no record gets one, without an id.
#pragma once

#include "game/save/GameData.h"

class DataWrapperResource {
public:
    static Record<ResourceState> GetResourceState(Vector2Int cell);
    static void SetResourceHarvestTimestamp(Vector2Int cell);
    static void SetResourceInitTimestamp(Vector2Int cell);  // placed, or grown again
    static void ReFreshResourceProgress(Vector2Int cell);
};
