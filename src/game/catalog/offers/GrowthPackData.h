// One reward of a growth fund.
#pragma once

#include "runtime/base/Json.h"

struct GrowthPackData {
    int id = 0;  // unique over all funds
    int level = 0;
    int energy = 0;
    FIELDS(GrowthPackData, id, level, energy)
};
