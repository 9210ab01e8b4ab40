// The names of the player's save files and the content of new ones. Internal to DataController.
#pragma once

#include "game/save/GameData.h"

struct SaveFiles {
    static constexpr std::string_view root = "data.dat";
    static std::string OfMap(int mapId) { return "MAP_" + std::to_string(mapId) + ".dat"; }

    // Returns the player's record as JSON, without islands, which have their own files.
    static std::string RootText(GameData& data);
    static bool IsVisited(const GameData& data, int mapId);  // a visited island has a file
    // Returns the record of an island that has not been visited yet.
    static std::shared_ptr<MapState> NewMap(int mapId);
};
