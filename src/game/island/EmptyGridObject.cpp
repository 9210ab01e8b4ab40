#include "game/island/EmptyGridObject.h"

REGISTER(EmptyGridObject)

void EmptyGridObject::Init(Vector2Int cell) {
    UnsubscribeOccupiedTiles();  // it is used again and again
    area.size = {1, 1};
    GridObject::Init(cell);
}
