// The two dice boards: Classic is the lagoon board, Noel the winter board.
#pragma once

#include "runtime/base/EnumNames.h"

enum class DiceName { Classic = 0, Noel = 1 };
ENUM_NAMES(DiceName, Classic, Noel)
