// Checks the items in gifts and packs from outside. An unknown id would stay in the save forever.
#pragma once

#include "game/core/CountObject.h"

class KnownItems {
public:
    // Returns whether the item can be in the inventory or the storage.
    static bool CanBeHeld(std::string_view id);
    // Also true for rewards that are converted into something else, such as experience.
    static bool CanBeGiven(std::string_view id);

    // Returns the known gifts. The others are dropped and logged.
    static std::vector<CountObject> Filter(std::vector<CountObject> gifts, std::string_view source);
};
