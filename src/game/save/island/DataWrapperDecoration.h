// The decorations of the island being played, one per cell.
#pragma once

#include "game/save/GameData.h"

class DataWrapperDecoration {
public:
    // False where one stands already.
    static bool CreateDecoration(std::string_view id, Vector2Int cell, bool isFlip);
    static Record<DecorationState> GetDecorationStateOnMap(Vector2Int cell);
    static RecordList<DecorationState> GetAllDecorationStateOnMap(std::string_view id);
    static void MoveDecoration(Vector2Int oldCell, Vector2Int newCell);
    static void HarvestDecoration(Vector2Int cell);
    static void PutDecorationAway(Vector2Int cell);  // into the storage

    // Advertisements watched towards a decoration of this kind. To be counted up by the caller.
    static Record<CountObject> GetDecorationAdsWatched(std::string_view id);
};
