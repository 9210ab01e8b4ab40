// Resource that cannot be harvested and only blocks its cells.
#pragma once

#include "game/objects/obstacles/StaticObstacle.h"

class NonHarvestableMineral : public StaticObstacle {
public:
    const std::string& ID() const override { return id; }

private:
    std::string id;
    DESCRIBE(NonHarvestableMineral, StaticObstacle, id)
};
