#include "game/crafting/lighthouse/LighthouseBuilding.h"

#include "game/crafting/lighthouse/LighthouseCraftingUI.h"

REGISTER(LighthouseBuilding)

void LighthouseBuilding::OpenPopup() { LighthouseCraftingUI::Instance()->Init(); }

void LighthouseBuilding::ShowWork(const std::vector<QueuedCraft>& queue) {
    constexpr float lampHeight = 0.79f;  // share of the sprite's height
    CraftingBuilding::ShowWork(queue);
    light->SetActive(IsBuilt());
    light->SetLocalPosition({0, (GetUpperSpriteBound().y - avatarHolder->Parent()->Position().y) * lampHeight});
}
