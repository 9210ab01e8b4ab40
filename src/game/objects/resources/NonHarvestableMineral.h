// A resource that nobody can harvest: it only stands in the way.
#pragma once

#include "game/objects/obstacles/StaticObstacle.h"

class NonHarvestableMineral : public StaticObstacle {
public:
    const std::string& ID() const override { return id; }

private:
    std::string id;
    DESCRIBE(NonHarvestableMineral, StaticObstacle, id)
};
