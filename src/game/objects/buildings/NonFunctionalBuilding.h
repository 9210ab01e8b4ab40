// Building without a panel of its own; a tap opens the upgrade popup. For example the home, whose levels raise the maximum energy.
#pragma once

#include "game/objects/buildings/BuildingObject.h"

class NonFunctionalBuilding : public BuildingObject {
public:
    void OpenFunctionPanel() override { OfferUpgrade(); }

private:
    void LevelUp() override;
    DESCRIBE(NonFunctionalBuilding, BuildingObject)
};
