#include "game/crafting/salvage/SalvageBuilding.h"

#include "game/crafting/salvage/SalvageUI.h"
#include "runtime/scene/Collider.h"

REGISTER(SalvageBuilding)

void SalvageBuilding::OpenPopup() { SalvageUI::Instance()->Init(id); }

// Ignores taps for 3 seconds, so that the tutorial about the yard can start first.
void SalvageBuilding::LevelUp() {
    ProductionBuilding::LevelUp();
    Get<Collider>()->SetEnabled(false);
    InvokeUnique("TakeTaps", 3, [this] { Get<Collider>()->SetEnabled(true); });
}
