// How much of an item the player has used up on all islands, for analytics.
#pragma once

#include "runtime/base/Standard.h"

class Consumption {
public:
    // Returns the total since the start of the game. Islands that are not in memory are read from their files.
    static std::int64_t Total(std::string_view itemId);
};
