// A pack of energy or bombs for gems.
#pragma once

#include "runtime/base/Json.h"

struct GemToEnergy {
    std::string id;
    int gem = 0;
    int range = 0;  // of a bomb, in cells
    int energy = 0;
    int sale = 0;  // extra amount in percent, shown on the pack
    FIELDS(GemToEnergy, id, gem, range, energy, sale)
};
