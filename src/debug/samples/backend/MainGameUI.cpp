/*
 * Registers the component, which has no logic of its own.
 */
#include "debug/samples/backend/MainGameUI.h"

REGISTER(MainGameUI)
