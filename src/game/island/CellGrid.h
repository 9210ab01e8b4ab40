// Array with one value for each cell of a rectangular area.
#pragma once

#include "runtime/drawing/Tilemap.h"

template<class T>
class CellGrid {
public:
    CellGrid() = default;
    explicit CellGrid(CellBounds bounds)
        : bounds(bounds), width(bounds.max.x - bounds.min.x + 1),
          values(bounds.IsEmpty() ? 0 : std::size_t(width * (bounds.max.y - bounds.min.y + 1))) {}

    const CellBounds& Bounds() const { return bounds; }
    // Null outside of the area.
    T* Find(Vector2Int cell) { return bounds.Contains(cell) ? &values[IndexOf(cell)] : nullptr; }
    const T* Find(Vector2Int cell) const { return bounds.Contains(cell) ? &values[IndexOf(cell)] : nullptr; }

    // Access by index, for algorithms that go from cell to cell: the next cell in x is at +1, the next one in y at +Width().
    std::size_t IndexOf(Vector2Int cell) const { return std::size_t((cell.y - bounds.min.y) * width + cell.x - bounds.min.x); }
    Vector2Int CellAt(std::size_t index) const { return {bounds.min.x + int(index) % width, bounds.min.y + int(index) / width}; }
    int Width() const { return width; }
    std::size_t Count() const { return values.size(); }
    T& operator[](std::size_t index) { return values[index]; }
    const T& operator[](std::size_t index) const { return values[index]; }

private:
    CellBounds bounds;
    int width = 0;
    std::vector<T> values;
};
