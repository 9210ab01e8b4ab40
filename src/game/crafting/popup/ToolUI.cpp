#include "game/crafting/popup/ToolUI.h"

#include "game/catalog/items/ConfigWrapperItem.h"
#include "game/core/MessageManager.h"
#include "game/save/GameUtils.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/player/DataWrapperItem.h"
#include "game/shell/popups/Notify.h"

REGISTER(ToolUI)

namespace {
constexpr QenMessageType cardMessages[] = {QenMessageType::OnMiningResource, QenMessageType::OnCollectToolCraft,
                                           QenMessageType::OnAlterCrafting};
}

void ToolUI::Init(std::string recipeId) {
    Show(std::move(recipeId));
    levelText->SetKey("Level_", {std::to_string(ConfigWrapperItem::GetCraftableItem(ID())->unlockLevel)});
    levelText->Object().SetActive(!IsLevelPlayerEnough());
    UpdateIconMat(IsLevelPlayerEnough());
    SetMiniEventHighlight(false);
    ChangeInventory();
}

void ToolUI::UpdateIconMat(bool isUnlock) {
    icon->SetGrey(!isUnlock);
    lockIcon->SetActive(!isUnlock);
    countText->Object().SetActive(isUnlock);
}

void ToolUI::ChangeInventory() { ShowCount(DataWrapperItem::GetItem(ID())); }

bool ToolUI::IsLevelPlayerEnough() const { return DataWrapperInfo::Level() >= ConfigWrapperItem::GetCraftableItem(ID())->unlockLevel; }

void ToolUI::ShowRequiredLevel() const {
    const int level = ConfigWrapperItem::GetCraftableItem(ID())->unlockLevel;
    Notify::Instance()->Show(GameUtils::GetTranslateText("unlock_at_level", {std::to_string(level)}));
}

void ToolUI::OnEnabled() {
    for (const QenMessageType type : cardMessages) MessageManager::SubscribeWhileEnabled(type, this);
}
