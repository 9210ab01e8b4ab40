// A saved game that comes from outside: from the cloud, from a backup, from support.
#pragma once

#include "game/save/GameData.h"

class ForeignSave {
public:
    static constexpr const char* rootCollection = "Main";
    static std::string MapCollection(int mapId) { return "Map_" + std::to_string(mapId); }

    // Null for what is no game that somebody has played. Any record at all would read as a new one.
    static std::shared_ptr<GameData> Read(std::string_view text);
    // The islands that it marks as visited and does not hold, in their order.
    static std::vector<int> MissingMaps(const GameData& data);
    // Puts it in the place of the player's game, on the disk, too, and lets everybody know.
    static void Install(std::shared_ptr<GameData> data);
    static void AnnounceInstalled();
};
