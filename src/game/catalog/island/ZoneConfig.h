// The layout of an island: the cells of its zones, and the positions of its bridges. The build generates it from the island's map.
#pragma once

#include "runtime/base/Json.h"

struct ZoneData {
    int zoneId = 0;
    Vector2Int anchor;  // helpers pass this cell on their way through the zone
    std::vector<Vector2Int> positionsWithin;
    FIELDS(ZoneData, zoneId, anchor, positionsWithin)
};

struct BridgeConfig {
    std::string id;
    std::vector<int> connectZones;
    std::vector<Vector2Int> bridgePositions;
    std::vector<Vector2Int> anchorPositions;
    FIELDS(BridgeConfig, id, connectZones, bridgePositions, anchorPositions)
};

struct ZoneConfig {
    int mapId = 0;
    std::vector<ZoneData> zones;
    std::vector<BridgeConfig> bridges;
    FIELDS(ZoneConfig, mapId, zones, bridges)
};
