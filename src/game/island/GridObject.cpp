/*
 * Puts an object onto its cells: Init first moves the area to the new cell, because the world
 * position and the occupied tiles set afterwards are both derived from it.
 */
#include "game/island/GridObject.h"

#include "game/island/GridBuildSystem.h"

REGISTER(GridObject)

void GridObject::Init(Vector2Int cell) {
    originPos = cell;
    area.position = cell;
    Object().SetPosition(WorldPos());
    SubscribeOccupiedTiles();
    SubscribeObstacle();
}

void GridObject::SubscribeOccupiedTiles() { GridBuildSystem::Instance()->SubscribeOccupiedTiles(area, Object()); }
void GridObject::UnsubscribeOccupiedTiles() { GridBuildSystem::Instance()->UnsubscribeOccupiedTiles(area, Object()); }

Vector3 GridObject::WorldPos() const { return GridBuildSystem::CellToWorld(area.position); }
