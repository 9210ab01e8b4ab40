#include "game/crafting/buildings/CraftingBuilding.h"

#include "game/core/Constants.h"
#include "game/core/MessageManager.h"
#include "game/crafting/popup/CraftingUI.h"
#include "game/save/DataController.h"
#include "game/save/events/DataWrapperMiniEvent.h"
#include "game/save/player/DataWrapperTutorialDialog.h"

REGISTER(CraftingBuilding)

namespace {
constexpr QenMessageType newsOfMiniEvents[] = {QenMessageType::OnEndMiniEvent, QenMessageType::OnRestartMiniEvent};
}

void CraftingBuilding::Init(Vector2Int cell) {
    ProductionBuilding::Init(cell);
    if (id == Constants::ID::KILN_ID) {  // a player who has placed the kiln knows the build menu
        DataWrapperTutorialDialog::CompletePassiveTutorial(Hint::hudButton);
        DataController::SaveData(true);
    }
    DelayInvoke([this] { CheckActivateReduceCraftFx(); }, 1);
}

void CraftingBuilding::OpenPopup() { CraftingUI::Instance()->Init(id); }

void CraftingBuilding::CheckActivateReduceCraftFx() {
    if (reduceTimeIcon) reduceTimeIcon->SetActive(IsBuilt() && DataWrapperMiniEvent::IsEventActive(Crafts::MiniEventOf(id)));
}

void CraftingBuilding::OnEnabled() {
    ProductionBuilding::OnEnabled();
    for (const QenMessageType type : newsOfMiniEvents) MessageManager::SubscribeWhileEnabled(type, this);
}

void CraftingBuilding::HandleMessage(const Message& message) {
    ProductionBuilding::HandleMessage(message);
    if (message.type == QenMessageType::OnRestartMiniEvent) CheckActivateReduceCraftFx();
    if (message.type == QenMessageType::OnEndMiniEvent && reduceTimeIcon && message.Get<std::string>(0) == Crafts::MiniEventOf(id))
        reduceTimeIcon->SetActive(false);
}
