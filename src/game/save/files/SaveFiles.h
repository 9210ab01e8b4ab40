// How the player's save files are called, and what a fresh one holds. DataController's own.
#pragma once

#include "game/save/GameData.h"

struct SaveFiles {
    static constexpr std::string_view root = "data.dat";
    static std::string OfMap(int mapId) { return "MAP_" + std::to_string(mapId) + ".dat"; }

    // The player's record without islands, which have their own files.
    static std::string RootText(GameData& data);
    static bool IsVisited(const GameData& data, int mapId);  // such an island has a file
    // An island that nobody has seen yet.
    static std::shared_ptr<MapState> NewMap(int mapId);
};
