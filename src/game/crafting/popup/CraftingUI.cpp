#include "game/crafting/popup/CraftingUI.h"

#include "game/catalog/items/ConfigWrapperItem.h"
#include "game/core/Constants.h"
#include "game/save/DataController.h"
#include "game/save/events/DataWrapperMiniEvent.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/player/DataWrapperItem.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "game/store/shop/PopupFirstIAP.h"

REGISTER(CraftingUI)

void CraftingUI::Initialize() {
    CraftingPopup::Initialize();
    firstIapSlot = AddSlot();
    firstIapSlotLock->MoveToLast();
}

void CraftingUI::Init(std::string buildingId) {
    ShowFourthSlot(buildingId);
    OpenOn(std::move(buildingId));
    if (IdBuilding() == Constants::ID::TIME_BOOSTER_BUILDING_ID) ActivateSpecialHouse();
    const bool isFaster = DataWrapperMiniEvent::IsEventActive(Crafts::MiniEventOf(IdBuilding()));
    for (const auto& card : toolElements) card->SetMiniEventHighlight(isFaster);
    InvokeUnique("CheckSpawnPassiveTutorial", 3, [this] { CheckSpawnPassiveTutorial(); });
    InvokeUnique("CheckSpawnTutUseBooster1", 1, [this] { CheckSpawnTutUseBooster1(); });
    HintAtBoosters();
}

void CraftingUI::ShowFourthSlot(std::string_view buildingId) {
    const GameData& data = DataController::Data();
    const bool isOffered = data.firstIAPActive && buildingId == Constants::ID::WORKSHOP_ID;
    firstIapSlotLock->SetActive(isOffered && !data.hasFirstIAPBoost);
    firstIapSlot->Object().SetActive(isOffered && data.hasFirstIAPBoost);
    std::erase(slot, firstIapSlot);
    if (firstIapSlot->Object().IsActiveSelf()) slot.push_back(firstIapSlot);
}

void CraftingUI::OnClickFourthSlot() {
    Close();
    PopupFirstIAP::Show();
}

// The first axe and the first saw are finished at once, the first pickaxe after 30 seconds.
void CraftingUI::ApplyDiscounts(CraftState& started) const {
    const int minutes = ConfigWrapperItem::GetCraftableItem(started.id)->craftTime;
    if (DataWrapperQuest::GetAchievement(AchievementType::StartCrafting, started.id)->count <= 1) {
        if (started.id == "t_01" || started.id == "t_08") started.timeStampCreate -= std::int64_t(minutes) * 60;
        if (started.id == "t_02") started.timeStampCreate -= std::int64_t(minutes) * 60 - 30;
    }
    const std::string miniEvent = Crafts::MiniEventOf(IdBuilding());
    if (DataWrapperMiniEvent::IsEventActive(miniEvent)) Crafts::ShortenBy(miniEvent, started);
}

void CraftingUI::CheckHints() {
    CheckSpawnPassiveTutorial();
    CheckSpawnTutUseBooster1();
}

void CraftingUI::CheckSpawnPassiveTutorial() {
    if (DataWrapperInfo::Level() < 3 || DataWrapperInfo::Level() > 4 || !IsQueueEmpty() || toolElements.empty()) return;
    const auto isOwned = [](const CountObject& needed) { return DataWrapperItem::GetItem(needed.id) >= needed.count; };
    if (std::ranges::all_of(ConfigWrapperItem::GetCraftableItem(toolElements.front()->ID())->requirements, isOwned))
        ShowDragHint(Hint::dragRecipe);
}

void CraftingUI::CheckSpawnTutUseBooster1() {
    if (IdBuilding() != Constants::ID::TIME_BOOSTER_BUILDING_ID) return;
    if (CraftShortcuts::IsBoosterQuestActive() || DataWrapperQuest::GetQuestState("che_booster")) ShowDragHint(Hint::boosterSlot);
}
