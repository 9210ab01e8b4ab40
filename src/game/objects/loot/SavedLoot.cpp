#include "game/objects/loot/SavedLoot.h"

#include "game/island/MapManager.h"
#include "game/objects/loot/Loot.h"
#include "game/objects/moving/BuildingManager.h"
#include "game/save/player/DataWrapperInfo.h"

REGISTER(SavedLoot)

void SavedLoot::PlaceOn(MapManager& island) {
    for (const auto& state : DataWrapperInfo::CurrentMap().loots) {
        const Vector2Int cell = state->position;
        island.PlaceSaved("Loot_(" + std::to_string(cell.x) + ", " + std::to_string(cell.y) + ")", state->id, cell,
                          BuildingManager::GetGridObjectParent<Loot>(), [cell](SceneObject& pile) { pile.Get<Loot>()->Init(cell); });
    }
}
