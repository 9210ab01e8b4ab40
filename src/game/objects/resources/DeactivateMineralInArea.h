// What is put up on the island takes the place of whatever grows there.
#pragma once

#include "runtime/base/Math.h"

void DeactivateMineralsInArea(const std::vector<Vector2Int>& cells);
