#include "game/crafting/buildings/FarmCraftingBuilding.h"

REGISTER(FarmCraftingBuilding)

void FarmCraftingBuilding::ShowWork(const std::vector<QueuedCraft>& queue) {
    const bool isRipe = !queue.empty() && Crafts::IsComplete(*queue.front());
    std::vector<std::string> skins{"Ruong/" + std::to_string(std::max(Level(), 0) + 1)};
    if (!queue.empty()) skins.push_back(queue.front()->id + (isRipe ? "/lvl2" : "/lvl1"));
    skeleton->SetSkins(skins);
    fxHarvest->SetActive(isRipe);
}
