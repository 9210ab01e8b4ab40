// The islands that the player has seen, and how far each is.
#pragma once

#include "game/save/GameData.h"

class DataWrapperMap {
public:
    // Of the islands in memory.
    static Record<MapState> GetMapById(int id);
    static RecordList<MapState>& GetAllMaps();

    // First visit, 0 = never.
    static std::int64_t GetMapInitTimeStamp(int mapId);
    static void SetMapInitTimeStamp(int mapId, std::int64_t timeStamp);

    // Its last quest is done, or it has none.
    static bool HasMapCompleted(int mapId);
    static int GetNumberMapComplete();

    // Islands that come and go with an event.
    static std::vector<int> GetMapEventId();
    static bool HasMapEventActive();
};
