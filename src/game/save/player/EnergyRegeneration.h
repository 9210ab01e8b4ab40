// Restores one unit of energy every two minutes, also while the game is closed, up to the player's maximum.
#pragma once

#include "runtime/base/Routine.h"

Routine RegenerateEnergy();
