#include "game/island/MapManager.h"

#include "game/catalog/island/ConfigWrapperMap.h"
#include "game/core/OnlineServices.h"
#include "game/core/TextAssetHolder.h"
#include "game/core/Utils.h"
#include "game/island/GridBuildSystem.h"
#include "game/island/IsometricPathFinding.h"
#include "game/online/AdjustController.h"
#include "game/save/DataController.h"
#include "game/save/PlayerPrefController.h"
#include "game/save/TimeManager.h"
#include "game/save/events/EventClockGuard.h"
#include "game/save/island/DataWrapperBridge.h"
#include "game/save/island/DataWrapperMap.h"
#include "game/save/offers/PlayerClassifyController.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "game/shell/scenes/SceneController.h"
#include "game/shell/sounds/AudioManager.h"
#include "runtime/drawing/Renderer.h"
#include "services/Analytics.h"

REGISTER(MapManager)

void MapManager::SetMapData(std::vector<ZoneAdjancent> neighbours, Sound music) {
    zoneAdjancents = std::move(neighbours);
    musicClip = std::move(music);
}

void MapManager::OnCreated() {
    const int mapId = DataWrapperInfo::CurrentMap().id;
    if (Object().GetScene()->name != Constants::SceneName::GetMapName(mapId)) return GoHome();
    Service<OnlineServices>::Get().LogFunnelFTUE("dao" + std::to_string(mapId));
    Register(this);
    if (!TryOrLog("the zones of island " + std::to_string(mapId), [&] { ReadZones(mapId); })) return GiveUp();
    SceneController::Instance().PauseUnloadLoading = true;
    GridBuildSystem::Instance()->InitMap();
    IsometricPathFinding::Instance()->InitMap();

    ReportPlayer(mapId);
    CountDayPlayed();
    EventClockGuard::NoteSession();
    DataWrapperQuest::UnlockNewQuests();
    RememberFirstVisit(mapId);
    DataController::SaveData(true);
}

void MapManager::ReadZones(int mapId) {
    const std::string id = std::to_string(mapId);
    const std::string text = TextAssetHolder::GetTextAssetContent("Map_" + id + "/Configs/ZoneConfig_" + id);
    mapConfig = FromJson<ZoneConfig>(text);
    if (mapConfig.zones.empty()) throw WrongValueError("no zones found");
    for (const ZoneData& zone : mapConfig.zones)
        for (const Vector2Int cell : zone.positionsWithin) AddPosToZone(cell, zone.zoneId);
}

// Without zones the island cannot be played. Its resources would also count as outside of all zones and be removed from the save.
void MapManager::GiveUp() {
    Object().SetActive(false);
    SceneController::Instance().LoadScene("Unreachable");
}

// Leaves a scene that is not the current island, because its progress would be saved for the wrong island.
void MapManager::GoHome() {
    LogError(Object().GetScene()->name + " was entered, but the current island is " + std::to_string(DataWrapperInfo::CurrentMap().id));
    Object().SetActive(false);
    SceneController::Instance().ReloadHome();
}

void MapManager::OnFirstFrame() {
    PlayMusic();
    LoadMap();
    onLoadMap();
    Renderer::RunAtDisplayRate();
}

void MapManager::OnDestroyed() {
    for (const std::function<void()>& action : std::exchange(onMapTeardown, {})) TryOrLog("leaving the island", action);
}

void MapManager::SubscribeMapTeardown(std::function<void()> action) { Instance()->onMapTeardown.push_back(std::move(action)); }
void MapManager::PlayMusic() { AudioManager::PlayMusic(musicClip); }
bool MapManager::HasMapCompleted(int mapId) { return DataWrapperMap::HasMapCompleted(mapId); }

GridObject* MapManager::FindMineral(Vector2Int cell) const {
    const auto mineral = minerals.find(cell);
    return mineral == minerals.end() ? nullptr : mineral->second.Peek();
}

// --- Recording the visit ---

void MapManager::ReportPlayer(int mapId) const {
    if (std::int64_t& firstDay = DataController::Data().firstDayTimeStamp; firstDay == 0) firstDay = TimeManager::UnixTimeNow();
    if (mapId > PlayerPrefController::SetPropertyMap) PlayerPrefController::SetPropertyMap = mapId;
    Analytics::SetProperty("Map", std::to_string(mapId));
    Analytics::SetProperty("Level", std::to_string(DataWrapperInfo::Level()));
    Analytics::SetProperty("paying_type", "t" + std::to_string(PlayerClassifyController::GetPlayerClassifyLevel()));
    Analytics::SetProperty("retent_type",
                           std::to_string((TimeManager::UnixTimeNow() - DataWrapperInfo::FirstDayTimeStamp()) / Utils::secondsADay));
}

void MapManager::CountDayPlayed() const {
    const int today = DataWrapperInfo::DayNumber(TimeManager::UnixTimeNow());
    std::vector<int>& days = DataWrapperInfo::GetAllDayPlayed();
    if (const auto known = std::ranges::find(days, today); known != days.end()) {
        // The day may have been recorded too early by a clock that was ahead, so move it to the end. The first day keeps its place.
        if (known != days.begin()) std::rotate(known, known + 1, days.end());
        return;
    }
    days.push_back(today);
    Analytics::SetProperty("days_played", std::to_string(days.size()));
    AdjustController::LogRetention();
}

void MapManager::RememberFirstVisit(int mapId) const {
    if (DataWrapperMap::GetMapInitTimeStamp(mapId) != 0) return;
    DataWrapperMap::SetMapInitTimeStamp(mapId, TimeManager::UnixTimeNow());
    Analytics::Report("join_map_" + std::to_string(mapId), {{"level_name", std::to_string(DataWrapperInfo::Level())}});
}

// --- Zones ---

int MapManager::GetZone(Vector2Int cell) const {
    const auto zone = zones.find(cell);
    return zone == zones.end() ? -1 : zone->second;
}

const ZoneData* MapManager::GetZoneData(int zoneId) const {
    const auto zone = std::ranges::find(mapConfig.zones, zoneId, &ZoneData::zoneId);
    return zone == mapConfig.zones.end() ? nullptr : &*zone;
}

const BridgeConfig* MapManager::GetBridgeConfig(std::string_view id) const {
    const auto bridge = std::ranges::find(mapConfig.bridges, id, &BridgeConfig::id);
    return bridge == mapConfig.bridges.end() ? nullptr : &*bridge;
}

bool MapManager::IsZoneUnlock(Vector2Int cell) const {
    const int zone = GetZone(cell);
    if (zone < 0) return false;
    const auto bridge =
        DataWrapperBridge::GetBridgeState("br_" + std::to_string(DataWrapperInfo::CurrentMap().id) + "_" + std::to_string(zone));
    return bridge && bridge->isUnlocked;
}

void MapManager::AddPosToZone(Vector2Int cell, int zoneId) { zones.try_emplace(cell, zoneId); }
bool MapManager::IsZoneBuildable(Vector2Int cell) const {
    return std::ranges::find(unbuildableZones, GetZone(cell)) == unbuildableZones.end();
}

bool MapManager::AreZonesAdjancent(int zoneId1, int zoneId2) const {
    if (zoneId1 == zoneId2) return true;
    const ZoneData* zone = GetZoneData(zoneId1);
    return zone && GetAdjacentZoneIds(*zone).contains(zoneId2);
}

std::set<int> MapManager::GetAdjacentZoneIds(const ZoneData& zone) const {
    const auto neighbours = std::ranges::find(zoneAdjancents, zone.zoneId, &ZoneAdjancent::zoneId);
    if (neighbours == zoneAdjancents.end()) return {};
    return {neighbours->adjancentZones.begin(), neighbours->adjancentZones.end()};
}

Vector2Int MapManager::GetNearestAnchorPos(Vector2Int cell) const {
    constexpr Vector2Int nowhere{-100000, -1000};
    constexpr int range = 30;
    const ZoneData* zone = GetZoneData(cell);
    if (!zone) return nowhere;
    Vector2Int anchor = zone->anchor;
    IsometricPathFinding& paths = *IsometricPathFinding::Instance();
    if (!paths.IsTileMoveable(anchor)) paths.FindEmptyPosition(anchor, {1, 1}, range, anchor);
    return anchor;
}
