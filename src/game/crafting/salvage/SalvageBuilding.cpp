#include "game/crafting/salvage/SalvageBuilding.h"

#include "game/crafting/salvage/SalvageUI.h"
#include "runtime/scene/Collider.h"

REGISTER(SalvageBuilding)

void SalvageBuilding::OpenPopup() { SalvageUI::Instance()->Init(id); }

// It takes no taps until the lesson about it has had time to begin.
void SalvageBuilding::LevelUp() {
    ProductionBuilding::LevelUp();
    Get<Collider>()->SetEnabled(false);
    InvokeUnique("TakeTaps", 3, [this] { Get<Collider>()->SetEnabled(true); });
}
