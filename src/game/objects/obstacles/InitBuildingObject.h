// Obstacles that belong to a piece of scenery, not to the map: they join the island when that is first shown.
#pragma once

#include "game/objects/obstacles/Obstacle.h"

class InitBuildingObject : public Component {
public:
    void OnFirstFrame() override;

private:
    std::vector<Handle<Obstacle>> buildingCaveZone;
    DESCRIBE(InitBuildingObject, Component, buildingCaveZone)
};
