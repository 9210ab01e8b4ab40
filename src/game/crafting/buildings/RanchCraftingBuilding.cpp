#include "game/crafting/buildings/RanchCraftingBuilding.h"

REGISTER(RanchCraftingBuilding)

void RanchCraftingBuilding::ShowWork(const std::vector<QueuedCraft>& queue) {
    CraftingBuilding::ShowWork(queue);
    std::vector<std::string> skins{"house/" + std::to_string(std::max(Level(), 0) + 1)};
    if (!queue.empty()) skins.push_back("animal/" + queue.front()->id);
    skeleton->SetSkins(skins);
}
