#include "game/objects/upgrade/UpgradeButton.h"

#include "game/catalog/island/ConfigWrapperBuilding.h"
#include "game/objects/upgrade/UpgradeHouseUI.h"
#include "game/save/DataController.h"
#include "game/save/GameUtils.h"
#include "game/save/island/DataWrapperBuilding.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "runtime/ui/Button.h"

REGISTER(UpgradeButton)

void UpgradeButton::Init(std::string buildingId, std::function<void()> afterOpening) {
    idBuilding = std::move(buildingId);
    onClick = std::move(afterOpening);
    Object().SetActive(DataWrapperInfo::IsAtHome() &&
                       DataWrapperBuilding::GetBuildingLevel(idBuilding) < ConfigWrapperBuilding::GetBuildingMaxLevel(idBuilding));
    if (!Object().IsActiveSelf()) return;
    const auto next = DataWrapperBuilding::GetNextBuildingData(idBuilding);
    const std::string upgrade = GameUtils::GetTranslateText("Upgrade");
    if (DataWrapperInfo::Level() < next->unlockLevel)
        Show(false, upgrade + "\n" + GameUtils::GetTranslateText("unlock_at_level", {std::to_string(next->unlockLevel)}));
    else if (DataWrapperQuest::IsQuestCompleted(next->unlockQuest)) Show(true, upgrade);
    else Show(false, GameUtils::GetTranslateText("Not unlocked"));
}

void UpgradeButton::Show(bool enabled, const std::string& text) {
    Get<Button>()->SetInteractable(enabled);
    label->SetText(text);
}

void UpgradeButton::OnClickUpgrade() {
    UpgradeHouseUI::Instance()->Init(idBuilding);
    if (onClick) onClick();
    DataController::SaveData(true);
}
