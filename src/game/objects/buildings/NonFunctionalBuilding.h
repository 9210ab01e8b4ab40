// A building that only has levels: the home, which gives energy by them, or a temple to be restored.
#pragma once

#include "game/objects/buildings/BuildingObject.h"

class NonFunctionalBuilding : public BuildingObject {
public:
    void OpenFunctionPanel() override { OfferUpgrade(); }

private:
    void LevelUp() override;
    DESCRIBE(NonFunctionalBuilding, BuildingObject)
};
