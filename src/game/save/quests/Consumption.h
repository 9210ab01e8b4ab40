// What the player has used up on all islands together, as reports want to know it.
#pragma once

#include "runtime/base/Standard.h"

class Consumption {
public:
    // Since the game began. Islands that are not in memory are read from their files.
    static std::int64_t Of(std::string_view itemId);
};
