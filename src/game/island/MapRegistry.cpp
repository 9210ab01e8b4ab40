// What stands on the island, and where.
#include "game/island/MapManager.h"

void MapManager::SubscribeMineral(Vector2Int cell, GridObject& mineral) {
    minerals[cell] = &mineral;
    mineralsById[mineral.ID()].Add(mineral);
}

void MapManager::UnsubscribeMineral(Vector2Int cell, const GridObject& mineral) {
    if (const auto list = mineralsById.find(mineral.ID()); list != mineralsById.end()) list->second.Remove(mineral);
    // Another one may have taken its place.
    if (const auto standing = minerals.find(cell); standing != minerals.end() && standing->second.Peek() == &mineral)
        minerals.erase(standing);
}

Handle<GridObject> MapManager::FindMineral(Vector2Int cell) const {
    const auto mineral = minerals.find(cell);
    return mineral == minerals.end() ? Handle<GridObject>() : mineral->second;
}

std::vector<Handle<GridObject>> MapManager::FindMinerals(std::string_view id) const {
    const auto list = mineralsById.find(id);
    return list == mineralsById.end() ? std::vector<Handle<GridObject>>() : list->second.Copy();
}

Handle<GridObject> MapManager::FindBuilding(std::string_view id) const {
    for (const Handle<GridObject>& building : buildings.All())
        if (building->ID() == id) return building;
    return {};
}
