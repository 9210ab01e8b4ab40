/*
 * Offers upgrades like other buildings, gives access to the inventory, and recalculates its
 * capacity after the normal level-up steps.
 */
#include "game/objects/buildings/StorageBuilding.h"

#include "game/objects/upgrade/UpgradeHouseUI.h"
#include "game/save/island/DataWrapperBuilding.h"
#include "game/shell/SceneRoles.h"

REGISTER(StorageBuilding)

void StorageBuilding::OpenFunctionPanel() {
    if (UpgradeHouseUI::IsShowing()) ShowInventory();
    else OfferUpgrade();
}

void StorageBuilding::LevelUp() {
    BuildingObject::LevelUp();
    DataWrapperBuilding::CalculateMaxInventory();
}
