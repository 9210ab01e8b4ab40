// Initialises obstacles that are part of a scenery template, not of the map, when the scenery is first shown.
#pragma once

#include "game/objects/obstacles/Obstacle.h"

class InitBuildingObject : public Component {
public:
    void OnFirstFrame() override;

private:
    std::vector<Handle<Obstacle>> buildingCaveZone;
    DESCRIBE(InitBuildingObject, Component, buildingCaveZone)
};
