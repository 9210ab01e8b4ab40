// A rectangle of cells, such as the ground on which a house stands. Templates write only its size: `area="3,3"`.
#pragma once

#include "runtime/base/Math.h"
#include "runtime/scene/FieldValue.h"

struct GridBound {
    Vector2Int position;  // the lowest corner
    Vector2Int size{1, 1};

    std::vector<Vector2Int> AllPositionsWithin() const;
    // Those that touch its sides, without the corners.
    std::vector<Vector2Int> AllPositionNextTo() const;
    Vector2 Center() const;  // in cells
};

inline void ReadAttribute(AttributeReader& reader, std::string_view text, GridBound& area) { ReadAttribute(reader, text, area.size); }
