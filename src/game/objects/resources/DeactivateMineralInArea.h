// Removes the resources from an area in which something is built.
#pragma once

#include "runtime/base/Math.h"

// Implemented by objects that are removed in that case.
class IClearable {
public:
    virtual ~IClearable() = default;
    virtual void DeactivateMineral() = 0;
};

void DeactivateMineralsInArea(const std::vector<Vector2Int>& cells);
