/*
 * Registers a marker component that has no fields or behavior.
 */
#include "game/shell/interface/SafeAreaExcludePanel.h"

REGISTER(SafeAreaExcludePanel)
