#include "game/farm/SavedFarm.h"

#include "game/core/Constants.h"
#include "game/farm/animals/Animal.h"
#include "game/farm/decorations/Decoration.h"
#include "game/farm/plots/Farm.h"
#include "game/island/MapManager.h"
#include "game/objects/moving/BuildingManager.h"
#include "game/save/player/DataWrapperInfo.h"

REGISTER(SavedFarm)

void SavedFarm::PlaceOn(MapManager& island) {
    const MapState& saved = DataWrapperInfo::CurrentMap();
    for (const auto& state : saved.animalStates)
        island.PlaceSaved(state->id, state->id, state->position, BuildingManager::GetGridObjectParent<Animal>(),
                          [state](SceneObject& animal) { animal.Get<Animal>()->Init(state); });
    for (const auto& state : saved.farmStates)
        island.PlaceSaved("b_01_" + std::to_string(state->index), Constants::ID::FARM_ID, state->position,
                          BuildingManager::GetGridObjectParent<Farm>(),
                          [state](SceneObject& plot) { plot.Get<Farm>()->InitFarm(state->index, state->position); });
    for (const auto& state : saved.decoration) {
        const Vector2Int cell = state->position;
        island.PlaceSaved("Decor_(" + std::to_string(cell.x) + ", " + std::to_string(cell.y) + ")", state->id, cell,
                          BuildingManager::GetGridObjectParent<Decoration>(),
                          [cell](SceneObject& decoration) { decoration.Get<Decoration>()->Init(cell); });
    }
}
