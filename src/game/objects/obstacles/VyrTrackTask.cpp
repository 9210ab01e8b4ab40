#include "game/objects/obstacles/VyrTrackTask.h"

REGISTER(VyrTrackTask)
