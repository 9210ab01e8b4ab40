// The island that is being played: its zones, and everything that stands on it. It places what the player has saved there,
// holds the loading screen until all stands, and then tells everybody with OnDoneLoadMap.
#pragma once

#include "game/catalog/island/ZoneConfig.h"
#include "game/island/GridObject.h"
#include "game/island/IslandRegistry.h"
#include "runtime/scene/SceneEvent.h"
#include "runtime/scene/Singleton.h"
#include "runtime/sound/Sound.h"

class BuildingObject;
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
    // As its map tells.
    void Describe(std::vector<ZoneAdjancent> neighbours, Sound music);
    // The sheet with this island's own looks of trees and stones; empty where they look as at home.
    const std::string& MineralMetaTexture() const { return mineralMetaTexture; }
    // Back to the island's own music, after another one.
    void PlayMusic();
    // Runs once, when the player leaves the island.
    static void SubscribeMapTeardown(std::function<void()> action);
    static bool HasMapCompleted(int mapId);

    // --- Zones. They open one after the other, with their bridges ---
    int GetZone(Vector2Int cell) const;             // -1 outside of all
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

    // --- What stands on the island. Things come and go by themselves ---
    IslandRegistry& Registry() { return registry; }

    // Resources are also known by their cell: a later one takes the place of the one before.
    template<class T> void SubscribeMineral(Vector2Int cell, T& mineral) {
        minerals[cell] = &mineral;
        registry.Subscribe<Mineral>(mineral);
    }
    template<class T> void UnsubscribeMineral(Vector2Int cell, const T& mineral) {
        if (FindMineral(cell) == &mineral) minerals.erase(cell);
        registry.Unsubscribe<Mineral>(mineral);
    }
    template<class T = Mineral> Handle<T> GetMineral(Vector2Int cell) const { return dynamic_cast<T*>(FindMineral(cell)); }
    template<class T = Mineral> std::vector<Handle<T>> GetMineralsById(std::string_view id) const {
        return registry.GetAllById<Mineral, T>(id);
    }

    template<class T = BuildingObject> Handle<T> GetBuildingById(std::string_view id) const {
        return registry.GetById<BuildingObject, T>(id);
    }
    template<class T = BuildingObject> std::vector<Handle<T>> GetAllBuildingOnMap() const { return registry.GetAll<BuildingObject, T>(); }

    // For `SavedThings`: puts the template of an id onto a cell, on a later frame, and holds the loading screen until then.
    // The name is for the log.
    void PlaceSaved(std::string name, std::string_view id, Vector2Int cell, SceneObject& parent, std::function<void(SceneObject&)> init);

    void OnCreated() override;
    void OnFirstFrame() override;
    void OnDestroyed() override;

private:
    GridObject* FindMineral(Vector2Int cell) const;

    void GiveUp();
    void GoHome();
    void ReadZones(int mapId);
    void ReportPlayer(int mapId) const;
    void CountDayPlayed() const;
    void RememberFirstVisit(int mapId) const;

    // --- What the player saved ---
    void LoadMap();
    Routine ConfirmLoadmap();
    void ReleaseWithoutTheMissing();
    void ReleaseLoadingScreen();

    std::vector<int> unbuildableZones;
    SceneEvent onLoadMap;

    std::vector<ZoneAdjancent> zoneAdjancents;
    Sound musicClip;
    std::string mineralMetaTexture;
    ZoneConfig mapConfig;
    std::unordered_map<Vector2Int, int> zones;
    bool hasLoadMap = false;
    std::multiset<std::string> onTheirWay;  // saved things that do not stand yet
    std::vector<std::function<void()>> onMapTeardown;

    std::unordered_map<Vector2Int, Handle<GridObject>> minerals;
    IslandRegistry registry;
    DESCRIBE(MapManager, Component, unbuildableZones, mineralMetaTexture, onLoadMap)
};
