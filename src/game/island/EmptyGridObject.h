// Represents an empty cell where a GridObject is needed, such as the goal of a path for the testers' bot. Helpers can walk through it, but
// nothing can be placed on its cell.
#pragma once

#include "game/island/GridObject.h"

class EmptyGridObject : public GridObject {
public:
    const std::string& ID() const override { return Object().name; }
    void Init(Vector2Int cell) override;
    void SubscribeObstacle() override {}
    void UnsubscribeObstacle() override {}

private:
    DESCRIBE(EmptyGridObject, GridObject)
};
