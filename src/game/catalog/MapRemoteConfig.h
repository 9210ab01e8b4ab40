// The remote configuration's changes for one island.
#pragma once

#include "game/catalog/island/BuildingData.h"
#include "game/catalog/island/MapData.h"
#include "game/catalog/island/ResourceData.h"

struct MapRemoteConfig {
    std::vector<BuildingData> buildings;
    std::vector<ResourceData> resources;
    std::vector<ToolData> tools;
    std::vector<SpecialItemData> specials;
    std::vector<BridgeData> bridges;
    FIELDS(MapRemoteConfig, buildings, resources, tools, specials, bridges)
};
