// Stands for a bare cell where a thing on the island is asked for, as the goal of a walk. It is in nobody's way.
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
