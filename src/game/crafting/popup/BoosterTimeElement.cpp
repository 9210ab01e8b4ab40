#include "game/crafting/popup/BoosterTimeElement.h"

#include "game/catalog/items/ConfigWrapperItem.h"
#include "game/crafting/Crafts.h"
#include "game/crafting/popup/CraftShortcuts.h"
#include "game/online/VyrController.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/player/DataWrapperItem.h"
#include "game/shell/CraftingView.h"
#include "game/shell/SceneRoles.h"
#include "game/shell/sprites/SpriteController.h"

REGISTER(BoosterTimeElement)

void BoosterTimeElement::Setup(std::string building) {
    buildingId = std::move(building);
    const auto booster = ConfigWrapperItem::GetBoosterTimeData(id);
    SpriteController::ShowIcon(icon, id);
    textName->SetKey("name_" + id);
    textTime->SetText("-" + std::to_string(booster->time / 60) + "m");
    textLevel->SetKey("Level_", {std::to_string(booster->unlockLevel)});
    UpdateQuantity();
}

void BoosterTimeElement::SetActive(bool isCrafting) {
    hasCraftingTool = isCrafting;
    UpdateQuantity();
}

void BoosterTimeElement::UpdateQuantity() {
    const int owned = DataWrapperItem::GetItem(id);
    textQuantity->SetText(std::to_string(owned));
    btnUseActive->SetActive(hasCraftingTool && owned > 0);
    btnUseInactive->SetActive(!btnUseActive->IsActiveSelf());
}

void BoosterTimeElement::OnEnabled() {
    const bool isUnlocked = DataWrapperInfo::Level() >= ConfigWrapperItem::GetBoosterTimeData(id)->unlockLevel;
    panelActive->SetActive(isUnlocked);
    panelInactive->SetActive(!isUnlocked);
    UpdateQuantity();
    DelayInvoke([this] { CheckPassiveTutorial(); });
}

void BoosterTimeElement::CheckPassiveTutorial() {
    if (*hint || !CraftShortcuts::IsBoosterQuestActive()) return;
    *hint = PassiveTutorialObject::Spawn(Hint::chooseBooster, *btnUseActive);
    if (*hint) (*hint)->Object().SetLocalScale(0.5f);
}

void BoosterTimeElement::OnClickUse() {
    if (*hint) (*hint)->Remove();
    if (DataWrapperItem::GetItem(id) < 1 || Crafts::TimeLeftOfFirst(buildingId) == 0) return;
    DataWrapperItem::RemoveItem(id, 1);
    VyrController::Instance()->LogSpendBoosterTime(id);
    Crafts::ReduceTime(buildingId, ConfigWrapperItem::GetBoosterTimeData(id)->time);
}

void BoosterTimeElement::OnClickFind() {
    CloseCrafting();
    FindSource(id);
}
