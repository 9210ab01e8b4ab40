#include "game/island/MapDataHolders.h"

REGISTER(Vector2IntHolder)
REGISTER(Vector3Holder)
REGISTER(Teleporter)
