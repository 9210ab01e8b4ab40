/*
 * Registers the marker component, which adds no behaviour of its own.
 */
#include "game/objects/resources/MineralMapSprite.h"

REGISTER(MineralMapSprite)
