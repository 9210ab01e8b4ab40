// The villagers' trading hut. Once it is built, a tap shows their orders, and a tick tells that one can be filled.
#pragma once

#include "game/objects/buildings/BuildingObject.h"

class TribalBuilding : public BuildingObject {
public:
    void OpenFunctionPanel() override;
    void OnFrame() override;

private:
    Handle<SceneObject> tick;
    double timeStamp = -10;  // game seconds of the last look at the orders
    DESCRIBE(TribalBuilding, BuildingObject, tick)
};
