// The tinker's yard.
#pragma once

#include "game/crafting/buildings/ProductionBuilding.h"

class SalvageBuilding : public ProductionBuilding {
private:
    void OpenPopup() override;
    void LevelUp() override;
    DESCRIBE(SalvageBuilding, ProductionBuilding)
};
