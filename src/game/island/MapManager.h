// The island that is being played: its zones, and everything that stands on it. It places what the player has saved there,
// holds the loading screen until all stands, and then tells everybody with OnDoneLoadMap.
#pragma once

#include "game/catalog/island/ZoneConfig.h"
#include "game/island/HandleSet.h"
#include "runtime/scene/SceneEvent.h"
#include "runtime/scene/Singleton.h"
#include "runtime/sound/Sound.h"

class Animal;
class Bridge;
class BuildingObject;
class Decoration;
class Farm;
class GardenObjectHolder;
class Mineral;

// Which zones lie beside each other.
struct ZoneAdjancent {
    int zoneId = 0;
    std::vector<int> adjancentZones;
    FIELDS(ZoneAdjancent, zoneId, adjancentZones)
};

class MapManager : public Component, public Singleton<MapManager> {
public:
    static constexpr int creationOrder = -10;

    // All that was saved stands in its place, or seven seconds have passed.
    bool HasLoadMap() const { return hasLoadMap; }
    // Back to the island's own music, after another one.
    void PlayMusic();
    // Runs once, when the player leaves the island.
    static void SubscribeMapTeardown(std::function<void()> action);
    static bool HasMapCompleted(int mapId);

    // --- Zones. They open one after the other, with their bridges ---
    int GetZone(Vector2Int cell) const;  // -1 outside of all
    const ZoneData* GetZoneData(int zoneId) const;  // null where there is none
    const ZoneData* GetZoneData(Vector2Int cell) const { return GetZoneData(GetZone(cell)); }
    const BridgeConfig* GetBridgeConfig(std::string_view id) const;
    bool IsZoneUnlock(Vector2Int cell) const;
    void AddPosToZone(Vector2Int cell, int zoneId);  // a cell keeps its first zone
    bool IsZoneBuildable(Vector2Int cell) const;
    bool AreZonesAdjancent(int zoneId1, int zoneId2) const;
    std::set<int> GetAdjacentZoneIds(const ZoneData& zone) const;
    // Where a helper goes to enter the cell's zone.
    Vector2Int GetNearestAnchorPos(Vector2Int cell) const;

    // --- What stands on the island. Things come and go by themselves; what was destroyed is not found any more ---
    void SubscribeMineral(Vector2Int cell, Mineral& mineral);  // in place of the one before
    void UnsubscribeMineral(Vector2Int cell, const Mineral& mineral);
    Handle<Mineral> GetMineral(Vector2Int cell) const;
    std::vector<Handle<Mineral>> GetMineralsById(std::string_view id) const;

    void SubscribeBuilding(BuildingObject& building);
    Handle<BuildingObject> GetBuildingById(std::string_view id) const;
    std::vector<Handle<BuildingObject>> GetAllBuildingOnMap() const;

    void SubscribeFarm(Farm& farm);
    int GetFarmCount() const;
    Handle<Farm> GetEmptyFarm() const;  // without a plant, else any

    void SubscribeAnimal(Animal& animal);
    std::vector<Handle<Animal>> GetAllAnimalById(std::string_view id) const;

    void SubscribeDecoration(Decoration& decoration);
    void UnsubscribeDecoration(const Decoration& decoration);
    std::vector<Handle<Decoration>> GetAllDecorOnMapById(std::string_view id) const;

    void SubscribeBridge(Bridge& bridge);
    std::vector<Handle<Bridge>> Bridges() const;

    void SubscribeGardenObject(std::string_view id, GardenObjectHolder& holder);
    Handle<GardenObjectHolder> GetGardenObjectHolder(std::string_view id) const;

    void OnCreated() override;
    void OnFirstFrame() override;
    void OnDestroyed() override;

private:
    void ReadZones(int mapId);
    void ReportVisit(int mapId);
    void LoadMap();
    Routine ConfirmLoadmap();
    void ReleaseLoadingScreen();

    // --- Set in the island's scene ---
    std::vector<ZoneAdjancent> zoneAdjancents;
    std::vector<int> unbuildableZones;
    Sound musicClip;
    SceneEvent onLoadMap;

    ZoneConfig mapConfig;
    std::unordered_map<Vector2Int, int> zones;
    bool hasLoadMap = false;
    int gridObjectLoaded = 0;  // still on their way
    std::vector<std::function<void()>> onMapTeardown;

    std::unordered_map<Vector2Int, Handle<Mineral>> minerals;
    std::map<std::string, HandleSet<Mineral>, std::less<>> mineralsById;
    HandleSet<BuildingObject> buildings;
    HandleSet<Farm> farms;
    HandleSet<Animal> animals;
    HandleSet<Decoration> decorations;
    HandleSet<Bridge> bridges;
    std::map<std::string, Handle<GardenObjectHolder>, std::less<>> gardenObjectHolders;
    DESCRIBE(MapManager, Component, zoneAdjancents, unbuildableZones, musicClip, onLoadMap)
};
