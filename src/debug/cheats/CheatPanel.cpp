#include "debug/cheats/CheatPanel.h"

REGISTER(CheatPanel)
