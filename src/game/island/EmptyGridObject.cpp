#include "game/island/EmptyGridObject.h"

REGISTER(EmptyGridObject)

void EmptyGridObject::Init(Vector2Int cell) {
    UnsubscribeOccupiedTiles();  // the same object is reused for other cells
    area.size = {1, 1};
    GridObject::Init(cell);
}
