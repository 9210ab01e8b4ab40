// The two dice boards.
#pragma once

#include "runtime/base/EnumNames.h"

enum class DiceName { Classic = 0, Noel = 1 };
ENUM_NAMES(DiceName, Classic, Noel)
