// The island that is being played: its zones, and everything that stands on it. It places what the player has saved there,
// holds the loading screen until all stands, and then tells everybody with OnDoneLoadMap.
#pragma once

#include "game/catalog/island/ZoneConfig.h"
#include "game/island/GridObject.h"
#include "game/island/HandleSet.h"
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
    void Describe(std::vector<ZoneAdjancent> neighbours, Sound music, std::string resourceSheet);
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

    // --- What stands on the island. Things come and go by themselves; what was destroyed is not found any more ---
    void SubscribeMineral(Vector2Int cell, GridObject& mineral);  // in place of the one before
    void UnsubscribeMineral(Vector2Int cell, const GridObject& mineral);
    template<class T = Mineral> Handle<T> GetMineral(Vector2Int cell) const { return As<T>(FindMineral(cell)); }
    template<class T = Mineral> std::vector<Handle<T>> GetMineralsById(std::string_view id) const { return AllAs<T>(FindMinerals(id)); }

    void SubscribeBuilding(GridObject& building) { buildings.Add(building); }
    template<class T = BuildingObject> Handle<T> GetBuildingById(std::string_view id) const { return As<T>(FindBuilding(id)); }
    template<class T = BuildingObject> std::vector<Handle<T>> GetAllBuildingOnMap() const { return AllAs<T>(buildings.Copy()); }

    void OnCreated() override;
    void OnFirstFrame() override;
    void OnDestroyed() override;

private:
    template<class T> static Handle<T> As(Handle<GridObject> object) { return dynamic_cast<T*>(object.Peek()); }
    template<class T> static std::vector<Handle<T>> AllAs(const std::vector<Handle<GridObject>>& objects) {
        std::vector<Handle<T>> all;
        for (const Handle<GridObject>& object : objects) all.push_back(As<T>(object));
        return all;
    }
    Handle<GridObject> FindMineral(Vector2Int cell) const;
    std::vector<Handle<GridObject>> FindMinerals(std::string_view id) const;
    Handle<GridObject> FindBuilding(std::string_view id) const;

    void GiveUp();
    void ReadZones(int mapId);
    void ReportPlayer(int mapId) const;
    void CountDayPlayed() const;
    void RememberFirstVisit(int mapId) const;

    // --- What the player saved ---
    void LoadMap();
    void PlaceStandingBuildings(std::set<std::string>& placed);
    void PlaceSavedBuildings(std::set<std::string>& placed);
    void PlaceSavedLoot();
    // On a later frame, if there is such a template.
    void PlaceSaved(std::string name, std::string_view id, Vector2Int cell, std::string_view parent);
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
    std::map<std::string, HandleSet<GridObject>, std::less<>> mineralsById;
    HandleSet<GridObject> buildings;
    DESCRIBE(MapManager, Component, unbuildableZones, onLoadMap)
};
