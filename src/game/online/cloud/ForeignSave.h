// Reads, checks and installs a save from outside: from the cloud, from a backup or from support.
#pragma once

#include "game/save/GameData.h"

class ForeignSave {
public:
    static constexpr const char* rootCollection = "Main";
    static std::string MapCollection(int mapId) { return "Map_" + std::to_string(mapId); }

    // Returns null unless the text is a save with at least one visited island. Any other JSON record would be read as a new game.
    static std::shared_ptr<GameData> Read(std::string_view text);
    // Returns the visited islands that the save does not contain, in ascending order.
    static std::vector<int> MissingMaps(const GameData& data);
    // Replaces the player's data, in memory and on disk, and announces it.
    static void Install(std::shared_ptr<GameData> data);
    static void AnnounceInstalled();
};
