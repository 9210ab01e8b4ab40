// Grayson's bench. Its levels cannot be bought: until it stands, a tap opens the decor quests that build it.
#pragma once

#include "game/crafting/buildings/CraftingBuilding.h"

class DecorBuilding : public CraftingBuilding {
public:
    void OpenFunctionPanel() override;

private:
    DESCRIBE(DecorBuilding, CraftingBuilding)
};
