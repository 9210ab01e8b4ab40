/*
 * Registers the component, whose behaviour is defined entirely in its class.
 */
#include "game/island/CloudBlockTouch.h"

REGISTER(CloudBlockTouch)
