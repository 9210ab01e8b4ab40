// Rectangle of cells, such as the area of a house. Templates set only its size: `area="3,3"`.
#pragma once

#include "runtime/base/Math.h"
#include "runtime/scene/FieldValue.h"

struct GridBound {
    Vector2Int position;  // the corner with the smallest x and y
    Vector2Int size{1, 1};

    std::vector<Vector2Int> AllPositionsWithin() const;
    // The cells along its sides, without those that touch only a corner.
    std::vector<Vector2Int> AllPositionNextTo() const;
    Vector2 Center() const;  // in cell coordinates
};

inline void ReadAttribute(AttributeReader& reader, std::string_view text, GridBound& area) { ReadAttribute(reader, text, area.size); }
