// The storehouse and the cellar: each level makes room for more things.
#pragma once

#include "game/objects/buildings/BuildingObject.h"

class StorageBuilding : public BuildingObject {
public:
    // Its upgrade popup; from there, what lies in it.
    void OpenFunctionPanel() override;

private:
    void LevelUp() override;
    DESCRIBE(StorageBuilding, BuildingObject)
};
