// Base of all objects on the island's cells: trees, houses, fields, animals. An object occupies its area, so that nothing else can be
// placed there, and defines which cells it blocks for helpers.
#pragma once

#include "game/island/GridBound.h"
#include "runtime/scene/Component.h"

class GridObject : public Component {
public:
    // Id of its kind, such as "r_21" or "b_02".
    virtual const std::string& ID() const = 0;
    // Places the object. `cell` is the one with the smallest x and y of its area.
    virtual void Init(Vector2Int cell);
    // Adds its blocked cells to the path finding, and removes them.
    virtual void SubscribeObstacle() = 0;
    virtual void UnsubscribeObstacle() = 0;

    void SubscribeOccupiedTiles();
    void UnsubscribeOccupiedTiles();

    const GridBound& Area() const { return area; }
    Vector2Int CurrentCellPos() const { return area.position; }
    // The cell on which it was last placed. While the player drags the object, `CurrentCellPos` differs from it.
    Vector2Int OriginPos() const { return originPos; }
    Vector3 WorldPos() const;

protected:
    GridBound area;
    Vector2Int originPos;
    DESCRIBE(GridObject, Component, area)
};
