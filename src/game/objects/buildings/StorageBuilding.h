// The storehouse and the cellar. Each level raises the capacity of the inventory.
#pragma once

#include "game/objects/buildings/BuildingObject.h"

class StorageBuilding : public BuildingObject {
public:
    // Opens the upgrade popup, or the inventory if that popup is already open.
    void OpenFunctionPanel() override;

private:
    void LevelUp() override;
    DESCRIBE(StorageBuilding, BuildingObject)
};
