// The player's helpers. Save files contain these numbers.
#pragma once

#include "runtime/base/EnumNames.h"

enum class CharacterName : int {
    Peter = 0,  // the lead character
    Sandra = 1,
    Grayson = 2,
    August = 3,
    Zach = 4,
    Edwin = 7,
    Nylah = 8,
};
ENUM_NAMES(CharacterName, Peter, Sandra, Grayson, August, Zach, Edwin, Nylah)
