#include "game/objects/obstacles/InitBuildingObject.h"

#include "game/island/GridBuildSystem.h"
#include "game/island/MapManager.h"
#include "game/save/island/DataWrapperBuilding.h"

REGISTER(InitBuildingObject)

void InitBuildingObject::OnFirstFrame() {
    for (const Handle<Obstacle>& obstacle : buildingCaveZone) {
        int& level = DataWrapperBuilding::GetBuildingState(obstacle->ID())->level;
        level = std::max(level, 0);
        obstacle->Init(GridBuildSystem::WorldToCell(obstacle->Object().Position()));
        MapManager::Instance()->Registry().Subscribe<BuildingObject>(*obstacle);
    }
}
