/*
 * Registers the marker component, which adds no behaviour of its own.
 */
#include "game/scenery/ObjectActiveController.h"

REGISTER(ObjectActiveController)
