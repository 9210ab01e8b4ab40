// Permanent obstacle that only blocks its cells.
#pragma once

#include "game/island/GridObject.h"

class StaticObstacle : public GridObject {
public:
    const std::string& ID() const override { return Object().name; }
    void SubscribeObstacle() override;
    void UnsubscribeObstacle() override;
    void OnEnabled() override;

private:
    DESCRIBE(StaticObstacle, GridObject)
};
