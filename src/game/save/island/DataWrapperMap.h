// The islands that the player has visited, and their progress.
#pragma once

#include "game/save/GameData.h"

class DataWrapperMap {
public:
    // Both return only islands in memory.
    static Record<MapState> GetMapById(int id);
    static RecordList<MapState>& GetAllMaps();

    // Time of the first visit, for event islands the time when they opened; 0 = never.
    static std::int64_t GetMapInitTimeStamp(int mapId);
    static void SetMapInitTimeStamp(int mapId, std::int64_t timeStamp);

    // Returns whether the island's final quest is completed. Also true for an island without a final quest.
    static bool HasMapCompleted(int mapId);
    static int GetNumberMapComplete();

    // Islands that are available only during an event.
    static std::vector<int> GetMapEventId();
    static bool HasMapEventActive();
};
