// The lighthouse. Once it is built, it shines.
#pragma once

#include "game/crafting/buildings/CraftingBuilding.h"

class LighthouseBuilding : public CraftingBuilding {
private:
    void OpenPopup() override;
    void ShowWork(const std::vector<QueuedCraft>& queue) override;

    Handle<SceneObject> light;
    DESCRIBE(LighthouseBuilding, CraftingBuilding, light)
};
