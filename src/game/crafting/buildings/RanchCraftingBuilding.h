// A crafting building with an animal in front of it, which depends on the item in the first slot.
#pragma once

#include "game/crafting/buildings/CraftingBuilding.h"
#include "runtime/animation/Puppet.h"

class RanchCraftingBuilding : public CraftingBuilding {
private:
    void ShowWork(const std::vector<QueuedCraft>& queue) override;

    Handle<Puppet> skeleton;  // with the skins "house/<level + 1>" and "animal/<item>"
    DESCRIBE(RanchCraftingBuilding, CraftingBuilding, skeleton)
};
