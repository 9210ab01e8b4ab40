// Manages the current island: its zones, and the objects on it. Places the saved objects, keeps the loading screen open until that is
// done, and then sends OnDoneLoadMap.
#pragma once

#include "game/catalog/island/ZoneConfig.h"
#include "game/island/GridObject.h"
#include "game/island/IslandRegistry.h"
#include "runtime/scene/SceneEvent.h"
#include "runtime/scene/Singleton.h"
#include "runtime/sound/Sound.h"

class BuildingObject;
class Mineral;

// The neighbours of a zone.
struct ZoneAdjancent {
    int zoneId = 0;
    std::vector<int> adjancentZones;
    FIELDS(ZoneAdjancent, zoneId, adjancentZones)
};

class MapManager : public Component, public Singleton<MapManager> {
public:
    static constexpr int creationOrder = -10;

    // True once all saved objects are placed, or after seven seconds.
    bool HasLoadMap() const { return hasLoadMap; }
    // Sets data from the island's map.
    void SetMapData(std::vector<ZoneAdjancent> neighbours, Sound music);
    // Sprite sheet with this island's versions of trees and rocks; empty if they look the same as on the home island.
    const std::string& MineralMetaTexture() const { return mineralMetaTexture; }
    // Plays the island's own music again.
    void PlayMusic();
    // `action` runs once, when the player leaves the island.
    static void SubscribeMapTeardown(std::function<void()> action);
    static bool HasMapCompleted(int mapId);

    // --- Zones. Each is unlocked by its bridge ---
    int GetZone(Vector2Int cell) const;             // -1 outside of all zones
    const ZoneData* GetZoneData(int zoneId) const;  // null if there is none
    const ZoneData* GetZoneData(Vector2Int cell) const { return GetZoneData(GetZone(cell)); }
    const BridgeConfig* GetBridgeConfig(std::string_view id) const;
    bool IsZoneUnlock(Vector2Int cell) const;
    void AddPosToZone(Vector2Int cell, int zoneId);  // ignored if the cell already has a zone
    bool IsZoneBuildable(Vector2Int cell) const;
    bool AreZonesAdjancent(int zoneId1, int zoneId2) const;
    std::set<int> GetAdjacentZoneIds(const ZoneData& zone) const;
    // The cell where helpers enter the zone of `cell`. Far outside of the island if `cell` has no zone.
    Vector2Int GetNearestAnchorPos(Vector2Int cell) const;

    // --- Objects on the island. They register and unregister themselves ---
    IslandRegistry& Registry() { return registry; }

    // Resources are also listed by their cell. A new one replaces the one before.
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

    // For `SavedObjects`: creates the template of `id` on a cell, on a later frame, and keeps the loading screen open until then. `name` is
    // for the log.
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

    // --- Placing the saved objects ---
    void LoadMap();
    Routine ConfirmLoadmap();
    void ReleaseAfterTimeout();
    void ReleaseLoadingScreen();

    std::vector<int> unbuildableZones;
    SceneEvent onLoadMap;

    std::vector<ZoneAdjancent> zoneAdjancents;
    Sound musicClip;
    std::string mineralMetaTexture;
    ZoneConfig mapConfig;
    std::unordered_map<Vector2Int, int> zones;
    bool hasLoadMap = false;
    std::multiset<std::string> pendingObjects;  // names of saved objects that are not placed yet
    std::vector<std::function<void()>> onMapTeardown;

    std::unordered_map<Vector2Int, Handle<GridObject>> minerals;
    IslandRegistry registry;
    DESCRIBE(MapManager, Component, unbuildableZones, mineralMetaTexture, onLoadMap)
};
