// The tinker's yard, where old tools are taken apart.
#pragma once

#include "game/crafting/buildings/ProductionBuilding.h"

class SalvageBuilding : public ProductionBuilding {
private:
    void OpenPopup() override;
    void LevelUp() override;
    DESCRIBE(SalvageBuilding, ProductionBuilding)
};
