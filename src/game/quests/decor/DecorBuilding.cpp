/*
 * Sends a tap to the crafting panel, the decor quest list or, if the scene has no such list, the
 * rejection.
 */
#include "game/quests/decor/DecorBuilding.h"

#include "game/quests/decor/DecorQuestController.h"
#include "runtime/scene/Scene.h"

REGISTER(DecorBuilding)

void DecorBuilding::OpenFunctionPanel() {
    if (IsBuilt()) CraftingBuilding::OpenFunctionPanel();
    else if (const auto list = Scenes::FindFirst<DecorQuestController>()) list->OnClick();
    else OnNotOpenFunctionPanel(UpgradeReject::Quest);
}
