// What is put up on the island takes the place of whatever grows there.
#pragma once

#include "runtime/base/Math.h"

// What gives way then.
class IClearable {
public:
    virtual ~IClearable() = default;
    virtual void DeactivateMineral() = 0;
};

void DeactivateMineralsInArea(const std::vector<Vector2Int>& cells);
