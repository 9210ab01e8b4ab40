// Converts between cells of an island and points of the world.
#pragma once

#include "runtime/base/Math.h"

// Returns the lower corner of a cell.
constexpr Vector2 CellToWorld(Vector2 cell) { return {(cell.x - cell.y) / 2, (cell.x + cell.y) / 4}; }
constexpr Vector2 CellToWorld(Vector2Int cell) { return CellToWorld(Vector2{float(cell.x), float(cell.y)}); }
constexpr Vector2 CellCenterToWorld(Vector2Int cell) { return CellToWorld(cell) + Vector2{0, 0.25f}; }
// Returns a point in cell coordinates; whole numbers are the corners of cells.
constexpr Vector2 WorldToCells(Vector2 world) { return {2 * world.y + world.x, 2 * world.y - world.x}; }
inline Vector2Int WorldToCell(Vector2 world) {
    const Vector2 point = WorldToCells(world);
    return {int(std::floor(point.x)), int(std::floor(point.y))};
}
