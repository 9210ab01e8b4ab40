// Grayson's workbench. Its levels cannot be bought: until it is built, a tap opens the decor quests that build it.
#pragma once

#include "game/crafting/buildings/CraftingBuilding.h"

class DecorBuilding : public CraftingBuilding {
public:
    void OpenFunctionPanel() override;

private:
    DESCRIBE(DecorBuilding, CraftingBuilding)
};
