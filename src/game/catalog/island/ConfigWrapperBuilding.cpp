#include "game/catalog/island/ConfigWrapperBuilding.h"

#include "game/catalog/island/ConfigWrapperMap.h"

void ConfigWrapperBuilding::LoadConfig() {
    for (const auto& island : ConfigWrapperMap::GetAllMapDatas())
        for (BuildingData& data : RemoteSettings::GetConfigDataByMap<BuildingData>("ConfigBuildings", island->mapId))
            Add(std::move(data), island->mapId);
}

void ConfigWrapperBuilding::Add(BuildingData data, int mapId) {
    const auto [entry, isNew] = buildingsByIds.try_emplace(data.id);
    auto& [id, building] = *entry;
    if (isNew) {
        building.mapId = mapId;
        ids.push_back(id);
    }
    building.maxLevel = std::max(building.maxLevel, data.level);
    if (data.baseEnergy > 0) energyBuildingIds.insert(id);
    if (data.storage > 0) storageBuildingIds.insert(id);

    const Found<BuildingData> record(std::move(data));
    if (buildings.Add(GetBuildingDataKey(id, record->level), record)) building.levels.push_back(record);
}

void ConfigWrapperBuilding::UpdateRemoteConfigMap(const MapRemoteConfig& remoteConfig) {
    for (const BuildingData& data : remoteConfig.buildings)
        buildings.Override(GetBuildingDataKey(data.id, data.level), Found<BuildingData>(data));
}

const ConfigWrapperBuilding::Building* ConfigWrapperBuilding::Find(std::string_view id) {
    const auto found = Instance().buildingsByIds.find(id);
    return found == Instance().buildingsByIds.end() ? nullptr : &found->second;
}

std::string ConfigWrapperBuilding::GetBuildingDataKey(std::string_view id, int level) {
    const int existing = level < 1 ? 1 : std::min(level, GetBuildingMaxLevel(id));
    return std::string(id) + "_" + std::to_string(existing);
}

Found<BuildingData> ConfigWrapperBuilding::GetBuildingData(std::string_view id, int level) {
    return Instance().buildings.Find(GetBuildingDataKey(id, level));
}

int ConfigWrapperBuilding::GetBuildingMaxLevel(std::string_view id) {
    const Building* building = Find(id);
    return building ? building->maxLevel : 0;
}

std::vector<Found<BuildingData>> ConfigWrapperBuilding::GetAllDataOfBuilding(std::string_view id) {
    const Building* building = Find(id);
    return building ? building->levels : std::vector<Found<BuildingData>>();
}

int ConfigWrapperBuilding::GetBuildingMapId(std::string_view buildingId) {
    const Building* building = Find(buildingId);
    return building ? building->mapId : 1;
}

std::vector<std::string> ConfigWrapperBuilding::GetBuildingsByMapId(int mapId) {
    std::vector<std::string> found;
    std::ranges::copy_if(Instance().ids, std::back_inserter(found), [&](const std::string& id) { return GetBuildingMapId(id) == mapId; });
    return found;
}

std::vector<std::string> ConfigWrapperBuilding::GetUnlockByLevelUp(int level) {
    std::vector<std::string> unlocked;
    for (const auto& data : GetAllBuildings())
        if (data->unlockLevel == level) unlocked.push_back(data->id + "x" + std::to_string(data->level));
    return unlocked;
}
