// Something that only stands in the way.
#pragma once

#include "game/island/GridObject.h"

class NonHarvestableMineral : public GridObject {
public:
    const std::string& ID() const override { return id; }
    void SubscribeObstacle() override;
    void UnsubscribeObstacle() override;
    void OnEnabled() override;

private:
    std::string id;
    DESCRIBE(NonHarvestableMineral, GridObject, id)
};
