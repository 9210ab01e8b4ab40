/*
 * Lists the cells inside and beside a rectangle and computes its centre. The end, position + size,
 * is not part of the rectangle.
 */
#include "game/island/GridBound.h"

std::vector<Vector2Int> GridBound::AllPositionsWithin() const {
    std::vector<Vector2Int> cells;
    // A negative size would turn into a huge number when converted for `reserve`.
    if (size.x <= 0 || size.y <= 0) return cells;
    cells.reserve(std::size_t(size.x) * std::size_t(size.y));
    for (int x = position.x; x < position.x + size.x; ++x)
        for (int y = position.y; y < position.y + size.y; ++y) cells.push_back({x, y});
    return cells;
}

std::vector<Vector2Int> GridBound::AllPositionNextTo() const {
    std::vector<Vector2Int> cells;
    for (int y = position.y; y < position.y + size.y; ++y) {
        // For position 2 and size 2, the neighbours are at 1 and 4.
        cells.push_back({position.x - 1, y});
        cells.push_back({position.x + size.x, y});
    }
    for (int x = position.x; x < position.x + size.x; ++x) {
        cells.push_back({x, position.y - 1});
        cells.push_back({x, position.y + size.y});
    }
    return cells;
}

// A 3 × 3 area at (0, 0) has its centre at (1.5, 1.5), the middle of cell (1, 1).
Vector2 GridBound::Center() const { return {float(position.x) + float(size.x) / 2, float(position.y) + float(size.y) / 2}; }
