/*
 * Adds a new calculation of the maximum energy to the normal level-up, but only for the two house
 * ids.
 */
#include "game/objects/buildings/NonFunctionalBuilding.h"

#include "game/core/Constants.h"
#include "game/save/island/DataWrapperBuilding.h"

REGISTER(NonFunctionalBuilding)

void NonFunctionalBuilding::LevelUp() {
    BuildingObject::LevelUp();
    if (id == Constants::ID::MAIN_HOUSE_ID || id == Constants::ID::EXTRA_HOUSE_ID) DataWrapperBuilding::CalculateMaxEnergy();
}
