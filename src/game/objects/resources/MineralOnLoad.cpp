// The part of Mineral that runs when a resource appears. The saved state of its cell determines whether it is still there.
#include "game/catalog/island/ConfigWrapperResource.h"
#include "game/core/Contains.h"
#include "game/island/GridBuildSystem.h"
#include "game/island/MapManager.h"
#include "game/objects/resources/HarvestSuggestion.h"
#include "game/objects/resources/Mineral.h"
#include "game/objects/resources/MineralAds.h"
#include "game/save/DataController.h"
#include "game/save/TimeManager.h"
#include "game/save/island/DataWrapperResource.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "runtime/base/Random.h"

namespace {
// The kinds of resources that existed in the open zones when the player arrived, before anything respawned.
PerRun<std::optional<std::set<std::string>>> standingOnArrival;

bool HadRunOutOnArrival(const std::string& id) {
    std::optional<std::set<std::string>>& standing = *standingOnArrival;
    if (!standing) {
        standing.emplace();
        MapManager::SubscribeMapTeardown([] { standingOnArrival->reset(); });
        for (const auto& state : DataWrapperInfo::CurrentMap().resourceStates)
            if (state->timeStampHarvest == 0 && MapManager::Instance()->IsZoneUnlock(state->position)) standing->insert(state->id);
    }
    return !standing->contains(id);
}
}

void Mineral::OnEnabled() {
    mapId = DataWrapperInfo::CurrentMap().id;
    area.position = GridBuildSystem::WorldToCell(Object().Position());
    data = ConfigWrapperResource::GetResourceData(id);
    if (!IsInCatalogue()) {
        LogWarning("[Mineral] " + id + " or its successor is not in the catalogue; the saved state of its cell is kept");
        return DestroySceneObject();
    }
    resourceState = DataWrapperResource::GetResourceState(CurrentCellPos());
    Object().name = id;
    SetOutline(false);
    SyncWithSavedState();
    Routines::DelayInvoke(IfAlive(this, [this] { LeaveUnlessInZone(); }));
    DataController::SaveData(true);
}

void Mineral::SyncWithSavedState() {
    ResourceState& state = *resourceState;
    if (state.id.empty()) state.id = id;
    // Harvested in an earlier version of the game, in which it had no successor yet.
    if (state.timeStampHarvest > 0 && state.id == id && !data->spawn.empty()) {
        SetSavedResource(data->spawn);
        state.timeStampHarvest = 0;
    }
    const bool wasHarvested = state.timeStampHarvest != 0;
    if (!wasHarvested && Get<MineralAds>()) {
        if (IsGoneForGood()) DestroySceneObject();
        else Respawn();
    } else if (state.id != id && !IsLowerResourceOfThis()) {
        ReplaceSavedResource();
    } else if (wasHarvested) {
        if (ShouldRespawn()) Respawn();
        else DestroySceneObject();
    } else if (state.id != id) {
        PlaceSuccessor(false);
        DestroySceneObject();
    } else {
        PlaceOnCell();
    }
}

// Some resources that cost an ad video exist only once.
bool Mineral::IsGoneForGood() const {
    constexpr std::string_view uniqueResources[] = {"r_136"};
    return Contains(uniqueResources, id) && DataWrapperQuest::GetAchievement(AchievementType::MiningResource, id)->count >= 1;
}

void Mineral::PlaceOnCell() {
    Init(CurrentCellPos());
    MapManager::Instance()->SubscribeMineral(CurrentCellPos(), *this);
    ChangeSpriteTheme();
    ShowQuestLock();
}

// An update has changed the island's map: uses the resource that the map now has here.
void Mineral::ReplaceSavedResource() {
    SetSavedResource(id);
    PlaceOnCell();
}

// Resets the timer if the resource changes.
void Mineral::SetSavedResource(const std::string& newId) {
    if (resourceState->id != newId) resourceState->timeStampInit = 0;
    resourceState->id = newId;
}

bool Mineral::IsInCatalogue() const {
    std::set<std::string> visited;
    Found<ResourceData> next = data;
    while (next && !next->spawn.empty() && visited.insert(next->spawn).second) next = ConfigWrapperResource::GetResourceData(next->spawn);
    return bool(next);
}

bool Mineral::IsLowerResourceOfThis() const {
    std::set<std::string> visited;
    Found<ResourceData> next = data;
    while (next && !next->spawn.empty() && visited.insert(next->spawn).second) {
        if (next->spawn == resourceState->id) return true;
        next = ConfigWrapperResource::GetResourceData(next->spawn);
    }
    return false;
}

// Resources respawn at most once a day. On an island that is not completed, only kinds that had run out respawn, so that a player
// who has spent their materials can still continue.
bool Mineral::ShouldRespawn() {
    if (TimeManager::IsToday(resourceState->timeStampHarvest)) return false;
    if (!MapManager::HasMapCompleted(mapId) && !HadRunOutOnArrival(id)) return false;
    if (Random::Range(0.0f, 100.0f) < float(data->respawnRate)) return true;
    resourceState->timeStampHarvest = TimeManager::UnixTimeNow();
    return false;
}

void Mineral::Respawn() {
    for (const Vector2Int cell : area.AllPositionsWithin())
        if (GridBuildSystem::Instance()->IsRoad(cell)) return DeactivateMineral();
    SetSavedResource(id);
    resourceState->timeStampHarvest = 0;
    PlaceOnCell();
}

void Mineral::LeaveUnlessInZone() {
    if (MapManager::Instance()->GetZone(CurrentCellPos()) >= 0) return;
    SetSavedResource("");
    resourceState->timeStampHarvest = 0;
    DeactivateMineral();
}

void Mineral::DeactivateMineral() {
    MapManager::Instance()->UnsubscribeMineral(CurrentCellPos(), *this);
    UnsubscribeObstacle();
    UnsubscribeOccupiedTiles();
    isHarvesting = false;
    HarvestSuggestion::MarkAsFree(*this);
    DestroySceneObject();
}

// Hides the object at once and destroys it a few seconds later, because flying rewards may still need its position. Resources that
// cost an ad video are only hidden, since they return.
void Mineral::DestroySceneObject() {
    HideWhatBlocksPath();  // also deselects it
    Object().SetActive(false);
    if (!Get<MineralAds>()) Destroy(Object(), float(Random::Range(4, 8)));
}
