// Energy comes back by itself, one unit every two minutes, also while the game is closed, until the player is full.
#pragma once

#include "runtime/base/Routine.h"

Routine RegenerateEnergy();
