// The villagers' trading hut. Once it is built, a tap opens their orders, and a tick icon shows that one can be filled.
#pragma once

#include "game/objects/buildings/BuildingObject.h"

class TribalBuilding : public BuildingObject {
public:
    void OpenFunctionPanel() override;
    void OnFrame() override;

private:
    Handle<SceneObject> tick;
    double timeStamp = -10;  // time of the last check, in game seconds
    DESCRIBE(TribalBuilding, BuildingObject, tick)
};
