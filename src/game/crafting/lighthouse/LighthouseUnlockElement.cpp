#include "game/crafting/lighthouse/LighthouseUnlockElement.h"

#include "game/shell/sprites/SpriteController.h"

REGISTER(LighthouseUnlockElement)

void LighthouseUnlockElement::Init(const std::string& toolId, std::function<void()> onReward) {
    Object().name = toolId;
    onClickReward = std::move(onReward);
    SpriteController::ShowIcon(itemIcon, toolId);
    itemName->SetKey("name_" + toolId);
}

void LighthouseUnlockElement::UpdateStatus(bool isUnlocked, bool isTaken) {
    bgLock->SetActive(!isUnlocked);
    hightlight->SetActive(isUnlocked && !isTaken);
    itemIcon->Object().SetActive(isTaken);
    itemName->Object().SetActive(isTaken);
}
