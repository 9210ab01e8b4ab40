// A crafting building before which the animal is seen that gives what is being made.
#pragma once

#include "game/crafting/buildings/CraftingBuilding.h"
#include "runtime/animation/Puppet.h"

class RanchCraftingBuilding : public CraftingBuilding {
private:
    void ShowWork(const std::vector<QueuedCraft>& queue) override;

    Handle<Puppet> skeleton;  // with the skins "house/<level + 1>" and "animal/<item>"
    DESCRIBE(RanchCraftingBuilding, CraftingBuilding, skeleton)
};
