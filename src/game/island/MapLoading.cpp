// Puts the player's saved things onto the island, under the loading screen.
#include "game/catalog/island/BuildingData.h"
#include "game/catalog/island/ConfigWrapperBuilding.h"
#include "game/core/MessageManager.h"
#include "game/island/BuildingManager.h"
#include "game/island/MapManager.h"
#include "game/island/PlaceObject.h"
#include "game/save/GameUtils.h"
#include "game/save/island/DataWrapperBuilding.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/shell/scenes/SceneController.h"

namespace {
constexpr double longestWait = 7, waitForNothing = 0.5;  // seconds

// Those with which the player begins: they give energy, food and room for things.
bool StandsFromTheBeginning(std::string_view id) { return id == "b_02" || id == "b_03" || id == "b_10"; }
}

void MapManager::LoadMap() {
    ::DelayInvoke(
        [self = Handle<MapManager>(this)] {
            if (self) self->ReleaseWithoutTheMissing();
        },
        longestWait);
    std::set<std::string> placed;
    PlaceStandingBuildings(placed);
    PlaceSavedBuildings(placed);
    PlaceSavedLoot();
    StartRoutine(ConfirmLoadmap());
}

// Their records begin when the player first sees them.
void MapManager::PlaceStandingBuildings(std::set<std::string>& placed) {
    for (const Handle<GridObject>& building : Scenes::FindAll<GridObject>()) {
        const std::string id = building->ID();
        if (!id.starts_with("b_")) continue;
        const Record<BuildingState> state = DataWrapperBuilding::GetBuildingState(id);
        if (state->level <= 0) {
            state->level = StandsFromTheBeginning(id) ? 1 : 0;
            state->position = GridBuildSystem::WorldToCell(building->Object().Position());
            if (state->level == 1) {
                DataWrapperBuilding::CalculateMaxEnergy();
                DataWrapperBuilding::CalculateMaxFood();
                DataWrapperBuilding::CalculateMaxInventory();
            }
        }
        try {
            building->Init(state->position);
        } catch (...) {
            LogException("placing the building " + id);
            continue;
        }
        placed.insert(id);
        SubscribeBuilding(*building);
    }
}

void MapManager::PlaceSavedBuildings(std::set<std::string>& placed) {
    MapState& island = DataWrapperInfo::CurrentMap();
    std::erase_if(island.buildingStates,
                  [&](const auto& state) { return state->id.empty() || ConfigWrapperBuilding::GetBuildingMapId(state->id) != island.id; });
    for (const auto& state : island.buildingStates) {
        const auto data = ConfigWrapperBuilding::GetBuildingData(state->id, 1);
        if (!data || data->isSpawned || state->level < 0 || !placed.insert(state->id).second) continue;
        PlaceSaved(state->id, state->id, state->position, "BuildingObject");
    }
}

void MapManager::PlaceSavedLoot() {
    for (const auto& state : DataWrapperInfo::CurrentMap().loots)
        PlaceSaved("Loot_" + std::to_string(state->position.x) + "," + std::to_string(state->position.y), state->id, state->position,
                   "Loot");
}

void MapManager::PlaceSaved(std::string name, std::string_view id, Vector2Int cell, std::string_view parent) {
    onTheirWay.insert(name);
    Template::Request(ObjectTemplateOf(id), [self = Handle<MapManager>(this), name = std::move(name), cell, parent](const Template& found) {
        if (!self) return;
        self->onTheirWay.erase(self->onTheirWay.find(name));
        if (!found) return LogError("saved, but without a template: " + name);
        const Handle<SceneObject> placed =
            PlaceObject(found, GridBuildSystem::CellToWorld(cell), BuildingManager::GetGridObjectParent(parent));
        const Handle<GridObject> object = placed->GetInChildren<GridObject>();
        object->Init(cell);
        if (parent == "BuildingObject") self->SubscribeBuilding(*object);
    });
}

Routine MapManager::ConfirmLoadmap() {
    if (onTheirWay.empty()) co_await RealSeconds(waitForNothing);
    while (!onTheirWay.empty()) co_await NextFrame();
    ReleaseLoadingScreen();
}

void MapManager::ReleaseWithoutTheMissing() {
    if (*GameUtils::isTester && !onTheirWay.empty()) {
        std::string names;
        for (const std::string& name : onTheirWay) names += name + ", ";
        LogError("these things of the island did not come: " + names);
    }
    ReleaseLoadingScreen();
}

void MapManager::ReleaseLoadingScreen() {
    if (std::exchange(hasLoadMap, true)) return;
    SceneController::Instance().PauseUnloadLoading = false;
    MessageManager::SendMessage({QenMessageType::OnDoneLoadMap});
}
