// Whatever stands on the island's cells: trees, houses, fields, animals. It takes up its area, so that nothing else can be
// put there, and says which cells helpers cannot walk through.
#pragma once

#include "game/island/GridBound.h"
#include "runtime/scene/Component.h"

class GridObject : public Component {
public:
    // What it is: "r_21", "b_02".
    virtual const std::string& ID() const = 0;
    // Puts it on a cell: the lowest one of its area.
    virtual void Init(Vector2Int cell);
    // Tells the path finding which cells it blocks, and that it does no more.
    virtual void SubscribeObstacle() = 0;
    virtual void UnsubscribeObstacle() = 0;

    void SubscribeOccupiedTiles();
    void UnsubscribeOccupiedTiles();

    const GridBound& Area() const { return area; }
    Vector2Int CurrentCellPos() const { return area.position; }
    // Where it was put last. While the player drags it about, `CurrentCellPos` is another one.
    Vector2Int OriginPos() const { return originPos; }
    Vector3 WorldPos() const;

protected:
    GridBound area;
    Vector2Int originPos;
    DESCRIBE(GridObject, Component, area)
};
