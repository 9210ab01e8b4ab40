/*
 * Finds clouds by their cell, removes them around a place and tells whether an area is free of
 * them. The dictionary is filled on the first frame, and the other methods depend on it. Whether a
 * cloud still covers its cell is decided by its saved state.
 */
#include "game/island/CloudManager.h"

#include "game/save/DataController.h"
#include "game/save/player/DataWrapperInfo.h"

REGISTER(CloudManager)

void CloudManager::OnFirstFrame() {
    // Each cloud sets its cell in OnEnabled, so that must have run before this loop.
    for (const Handle<Cloud>& cloud : cloudTileMap->GetAllInChildren<Cloud>()) cloudDict[cloud->CellPos()] = cloud;
    ConvertOldClouds();
}

// Converts saves of earlier versions, which contain a list of the remaining clouds.
void CloudManager::ConvertOldClouds() {
    MapState& island = DataWrapperInfo::CurrentMap();
    if (island.clouds.empty()) return;
    std::unordered_set<Vector2Int> there;
    // Taking the old list also empties it, so the next start finds nothing to convert.
    for (const auto& old : std::exchange(island.clouds, {})) there.insert(old->position);
    island.cloudDict.clear();
    for (const auto& state : island.cloudStates) {
        island.cloudDict[state->position] = state;
        state->active = there.contains(state->position);
        if (const Handle<Cloud> cloud = GetCloudAtPosition(state->position)) cloud->SetCovering(state->active);
    }
    DataController::SaveData(true);
}

void CloudManager::CheckCloudActive(Vector2Int cell, int range) {
    // For cell (10, 10) and range 2, the area starts at (8, 8) with size 4 × 4 and covers 8 to 11
    // on both axes.
    for (const Vector2Int covered : GridBound{cell - Vector2Int{range, range}, {2 * range, 2 * range}}.AllPositionsWithin())
        if (const Handle<Cloud> cloud = GetCloudAtPosition(covered)) cloud->Deactivate();
    // Deactivate leaves saving to its caller, so one save covers all the clouds removed here.
    DataController::SaveData(true);
}

Handle<Cloud> CloudManager::GetCloudAtPosition(Vector2Int cell) const {
    const auto cloud = cloudDict.find(cell);
    return cloud == cloudDict.end() ? Handle<Cloud>() : cloud->second;
}

bool CloudManager::IsClearAround(GridBound area) const {
    constexpr Vector2Int overhang{3, 3};  // clouds are larger than their cells
    const auto isCovered = [this](Vector2Int cell) {
        const Handle<Cloud> cloud = GetCloudAtPosition(cell);
        return cloud && cloud->IsCovering();
    };
    // The margin is added on both sides: a single cell at (5, 5) becomes 7 × 7 cells from (2, 2)
    // to (8, 8).
    return std::ranges::none_of(GridBound{area.position - overhang, area.size + overhang + overhang}.AllPositionsWithin(), isCovered);
}
