// The decorations on the current island, one per cell.
#pragma once

#include "game/save/GameData.h"

class DataWrapperDecoration {
public:
    // Returns false if the cell already has a decoration.
    static bool CreateDecoration(std::string_view id, Vector2Int cell, bool isFlip);
    static Record<DecorationState> GetDecorationStateOnMap(Vector2Int cell);
    static RecordList<DecorationState> GetAllDecorationStateOnMap(std::string_view id);
    static void MoveDecoration(Vector2Int oldCell, Vector2Int newCell);
    static void HarvestDecoration(Vector2Int cell);
    static void PutDecorationAway(Vector2Int cell);  // into the storage

    // The number of advertisements watched to get a decoration of this kind. The caller increases it.
    static Record<CountObject> GetDecorationAdsWatched(std::string_view id);
};
