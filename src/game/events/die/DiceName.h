// The two boards that are played with a die.
#pragma once

#include "runtime/base/EnumNames.h"

enum class DiceName { Classic = 0, Noel = 1 };
ENUM_NAMES(DiceName, Classic, Noel)
