#include "game/objects/resources/NonHarvestableMineral.h"

REGISTER(NonHarvestableMineral)
