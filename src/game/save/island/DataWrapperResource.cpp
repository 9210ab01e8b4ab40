#include "game/save/island/DataWrapperResource.h"

#include "game/save/TimeManager.h"
#include "game/save/player/DataWrapperInfo.h"

Record<ResourceState> DataWrapperResource::GetResourceState(Vector2Int cell) {
    MapState& map = DataWrapperInfo::CurrentMap();
    std::shared_ptr<ResourceState>& resource = map.resourceDict[cell];
    if (!resource) resource = map.resourceStates.emplace_back(std::make_shared<ResourceState>(cell));
    return resource;
}

void DataWrapperResource::SetResourceHarvestTimestamp(Vector2Int cell) {
    GetResourceState(cell)->timeStampHarvest = TimeManager::UnixTimeNow();
}
void DataWrapperResource::SetResourceInitTimestamp(Vector2Int cell) { GetResourceState(cell)->timeStampInit = TimeManager::UnixTimeNow(); }
void DataWrapperResource::ReFreshResourceProgress(Vector2Int cell) { GetResourceState(cell)->upgradeCompleted.clear(); }
