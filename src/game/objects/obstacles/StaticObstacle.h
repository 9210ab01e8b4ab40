// Something that only stands in the way, for good.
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
