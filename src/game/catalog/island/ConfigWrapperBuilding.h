// All buildings of all islands, with a record for each level.
#pragma once

#include "game/catalog/BaseConfigWrapper.h"

class ConfigWrapperBuilding : public ConfigWrapper<ConfigWrapperBuilding> {
public:
    void LoadConfig() override;
    void UpdateRemoteConfigMap(const MapRemoteConfig& remoteConfig) override;

    // A level below the first returns the first, a level above the last returns the last.
    static Found<BuildingData> GetBuildingData(std::string_view id, int level);
    static std::string GetBuildingDataKey(std::string_view id, int level);
    static Found<BuildingData> GetMaxBuildingData(std::string_view id) { return GetBuildingData(id, GetBuildingMaxLevel(id)); }
    static int GetBuildingMaxLevel(std::string_view id);  // 0 for an unknown building

    static const std::vector<Found<BuildingData>>& GetAllBuildings() { return Instance().buildings.All(); }
    static std::vector<Found<BuildingData>> GetAllDataOfBuilding(std::string_view id);
    static int GetBuildingMapId(std::string_view buildingId);  // 1 for an unknown building
    static std::vector<std::string> GetBuildingsByMapId(int mapId);
    // The buildings that add energy or storage at any level.
    static const std::set<std::string, std::less<>>& GetEnergyBuilding() { return Instance().energyBuildingIds; }
    static const std::set<std::string, std::less<>>& GetStorageBuilding() { return Instance().storageBuildingIds; }
    // Returns the building levels that are unlocked by this player level, such as "b_07x2".
    static std::vector<std::string> GetUnlockByLevelUp(int level);

private:
    struct Building {
        int mapId = 1;
        int maxLevel = std::numeric_limits<int>::min();
        std::vector<Found<BuildingData>> levels;
    };
    void Add(BuildingData data, int mapId);
    static const Building* Find(std::string_view id);

    Records<BuildingData> buildings;  // by GetBuildingDataKey
    std::map<std::string, Building, std::less<>> buildingsByIds;
    std::vector<std::string> ids;  // in the order of the JSON files
    std::set<std::string, std::less<>> energyBuildingIds;
    std::set<std::string, std::less<>> storageBuildingIds;
};
