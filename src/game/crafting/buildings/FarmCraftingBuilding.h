// A crafting building with a garden bed. The bed shows the crop of the first slot, growing or ripe.
#pragma once

#include "game/crafting/buildings/CraftingBuilding.h"
#include "runtime/animation/Puppet.h"

class FarmCraftingBuilding : public CraftingBuilding {
private:
    void ShowWork(const std::vector<QueuedCraft>& queue) override;

    Handle<Puppet> skeleton;  // with the skins "Ruong/<level + 1>", "<crop>/lvl1" and "<crop>/lvl2"
    Handle<SceneObject> fxHarvest;
    DESCRIBE(FarmCraftingBuilding, CraftingBuilding, skeleton, fxHarvest)
};
