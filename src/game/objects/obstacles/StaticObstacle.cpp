#include "game/objects/obstacles/StaticObstacle.h"

#include "game/island/GridBuildSystem.h"
#include "game/island/IsometricPathFinding.h"

REGISTER(StaticObstacle)

void StaticObstacle::OnEnabled() { Init(GridBuildSystem::WorldToCell(Object().Position())); }
void StaticObstacle::SubscribeObstacle() { IsometricPathFinding::Instance()->SubscribeObstacle(area.AllPositionsWithin(), Object()); }
void StaticObstacle::UnsubscribeObstacle() { IsometricPathFinding::Instance()->UnsubscribeObstacle(area.AllPositionsWithin(), Object()); }
