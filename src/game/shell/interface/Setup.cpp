#include "game/shell/interface/Setup.h"

REGISTER(Setup)
