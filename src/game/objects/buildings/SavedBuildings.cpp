/*
 * Places the buildings found in the scene first and the player's own second. The set `placed`
 * carries the ids from the first pass to the second, so that no building is placed twice. Both
 * passes call `Init` before they register a building with the island.
 */
#include "game/objects/buildings/SavedBuildings.h"

#include "game/catalog/island/BuildingData.h"
#include "game/catalog/island/ConfigWrapperBuilding.h"
#include "game/core/Constants.h"
#include "game/island/MapManager.h"
#include "game/objects/buildings/BuildingObject.h"
#include "game/objects/moving/BuildingManager.h"
#include "game/save/island/DataWrapperBuilding.h"
#include "game/save/player/DataWrapperInfo.h"

REGISTER(SavedBuildings)

namespace {
// Buildings that the player has from the start: they provide energy, storage and food.
bool StandsFromTheBeginning(std::string_view id) {
    return id == Constants::ID::MAIN_HOUSE_ID || id == Constants::ID::STORAGE_HOUSE_ID || id == Constants::ID::TABLE_ID;
}
}

void SavedBuildings::PlaceOn(MapManager& island) {
    std::set<std::string> placed;
    PlaceMapBuildings(island, placed);
    PlacePlayerBuildings(island, placed);
}

// On the first visit, their saved states are still empty and are filled here.
void SavedBuildings::PlaceMapBuildings(MapManager& island, std::set<std::string>& placed) {
    for (const Handle<BuildingObject>& building : Scenes::FindAll<BuildingObject>()) {
        const std::string& id = building->ID();
        const Record<BuildingState> state = DataWrapperBuilding::GetBuildingState(id);
        // This also matches a site that is still at level 0, so its position is taken from the map
        // again at each start. A built one keeps its saved position.
        if (state->level <= 0) {
            state->level = StandsFromTheBeginning(id) ? 1 : 0;
            state->position = GridBuildSystem::WorldToCell(building->Object().Position());
            // Reached only when a starting building has just received level 1, so the limits take
            // it into account.
            if (state->level == 1) {
                DataWrapperBuilding::CalculateMaxEnergy();
                DataWrapperBuilding::CalculateMaxFood();
                DataWrapperBuilding::CalculateMaxInventory();
            }
        }
        // If `Init` fails, this building is neither noted nor registered, and the loop goes on
        // with the next.
        if (!TryOrLog("placing the building " + id, [&] { building->Init(state->position); })) continue;
        placed.insert(id);
        island.Registry().Subscribe<BuildingObject>(*building);
    }
}

void SavedBuildings::PlacePlayerBuildings(MapManager& island, std::set<std::string>& placed) {
    MapState& saved = DataWrapperInfo::CurrentMap();
    // Removes entries without an id or from another island from the save itself. This is done
    // before the loop, because erasing during it would invalidate its iterators.
    std::erase_if(saved.buildingStates,
                  [&](const auto& state) { return state->id.empty() || ConfigWrapperBuilding::GetBuildingMapId(state->id) != saved.id; });
    for (const auto& state : saved.buildingStates) {
        const auto data = ConfigWrapperBuilding::GetBuildingData(state->id, 1);
        // The insertion comes last, so an id is noted only if it passed the other checks. If the
        // save holds the same id twice, the second insertion fails and that entry is skipped.
        if (!data || data->isSpawned || state->level < 0 || !placed.insert(state->id).second) continue;
        // The cell is copied into the callback, which therefore does not depend on the saved
        // entry; the island is held by reference.
        island.PlaceSaved(state->id, state->id, state->position, BuildingManager::GetGridObjectParent<BuildingObject>(),
                          [&island, cell = state->position](SceneObject& object) {
                              const Handle<BuildingObject> building = object.Get<BuildingObject>();
                              building->Init(cell);
                              island.Registry().Subscribe<BuildingObject>(*building);
                          });
    }
}
