#include "game/objects/resources/NonHarvestableMineral.h"

#include "game/island/GridBuildSystem.h"
#include "game/island/IsometricPathFinding.h"

REGISTER(NonHarvestableMineral)

void NonHarvestableMineral::OnEnabled() { Init(GridBuildSystem::WorldToCell(Object().Position())); }
void NonHarvestableMineral::SubscribeObstacle() {
    IsometricPathFinding::Instance()->SubscribeObstacle(area.AllPositionsWithin(), Object());
}
void NonHarvestableMineral::UnsubscribeObstacle() {
    IsometricPathFinding::Instance()->UnsubscribeObstacle(area.AllPositionsWithin(), Object());
}
