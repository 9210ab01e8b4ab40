// The lighthouse. Its light is on once it is built.
#pragma once

#include "game/crafting/buildings/CraftingBuilding.h"

class LighthouseBuilding : public CraftingBuilding {
private:
    void OpenPopup() override;
    void ShowWork(const std::vector<QueuedCraft>& queue) override;

    Handle<SceneObject> light;
    DESCRIBE(LighthouseBuilding, CraftingBuilding, light)
};
