// What a gift or a pack from outside may bring: an id that nobody knows would stay in the save for good.
#pragma once

#include "game/core/CountObject.h"

class KnownItems {
public:
    // It can lie in the inventory or the storage, or be counted there.
    static bool CanBeHeld(std::string_view id);
    // Also what a reward turns into something else, such as experience.
    static bool CanBeGiven(std::string_view id);

    // The others are dropped and logged.
    static std::vector<CountObject> Of(std::vector<CountObject> gifts, std::string_view source);
};
