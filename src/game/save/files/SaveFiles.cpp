/*
 * Builds the text of the player's record and the starting content of new islands.
 */
#include "game/save/files/SaveFiles.h"

std::string SaveFiles::RootText(GameData& data) {
    // The islands are moved out while the record is converted and then put back, so they are
    // absent from data in between.
    RecordList<MapState> maps = std::exchange(data.maps, {});
    std::string text = ToJson(data);
    data.maps = std::move(maps);
    return text;
}

bool SaveFiles::IsVisited(const GameData& data, int mapId) {
    // Ids start at 1 but the list at 0: island 3 uses entry 2. An id beyond the list counts as not
    // visited.
    return mapId >= 1 && std::size_t(mapId) <= data.mapInitTimeStamps.size() && data.mapInitTimeStamps[std::size_t(mapId) - 1] > 0;
}

std::shared_ptr<MapState> SaveFiles::NewMap(int mapId) {
    auto map = std::make_shared<MapState>(mapId);
    const auto bridge = std::make_shared<BridgeState>();
    bridge->id = "br_" + std::to_string(mapId) + "_0";
    bridge->isUnlocked = true;
    map->bridgeStates.push_back(bridge);
    return map;
}
