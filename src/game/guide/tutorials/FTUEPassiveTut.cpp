#include "game/guide/tutorials/FTUEPassiveTut.h"

#include "game/catalog/items/ConfigWrapperItem.h"
#include "game/catalog/quests/ConfigWrapperQuest.h"
#include "game/crafting/buildings/ProductionBuilding.h"
#include "game/crafting/popup/CraftingUI.h"
#include "game/island/MapManager.h"
#include "game/objects/upgrade/UpgradeHouseUI.h"
#include "game/save/player/DataWrapperTutorialDialog.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "game/shell/RunningTutorial.h"
#include "game/shell/scenes/OverlayScene.h"
#include "game/story/ArrowFind.h"
#include "game/story/DialogController.h"
#include "runtime/app/ObjectQueries.h"
#include "runtime/base/Clock.h"

REGISTER(FTUEPassiveTut)

namespace {
constexpr int orderOnIsland = -1, orderOverPopups = 45;

template<class T> Handle<T> IfOpen() { return T::HasInstance() && T::Instance()->IsOpen() ? T::Instance() : Handle<T>(); }

Handle<CraftingUI> RecipesOpenAt(const BuildingObject& building) {
    const auto popup = IfOpen<CraftingUI>();
    return popup && popup->IdBuilding() == building.ID() ? popup : Handle<CraftingUI>();
}

template<class T, class Test> T FirstThat(const std::vector<T>& all, Test test) {
    const auto found = std::ranges::find_if(all, test);
    return found == all.end() ? T() : *found;
}
}

Routine FTUEPassiveTut::Lead() {
    PointAt({});
    co_await Until([] { return MapManager::Instance()->HasLoadMap(); });
    if (!DataWrapperQuest::IsQuestCompleted("q2_14")) {
        co_await Until([] { return DataWrapperTutorialDialog::HasTutorialPlayed("tt2_11"); });
        co_await Guide("q2_11", Task::Build);
        co_await Guide("q2_12", Task::Craft);
        co_await Guide("q2_13", Task::Collect);
        if (const auto popup = IfOpen<CraftingUI>()) popup->Close();
        co_await Guide("q2_14", Task::Build);
    }
    Object().SetActive(false);
}

Routine FTUEPassiveTut::Guide(std::string questId, Task task) {
    const Found<QuestData> quest = ConfigWrapperQuest::GetQuestData(questId);
    activeQuest = DataWrapperQuest::GetQuestState(questId);
    if (!activeQuest) co_return;
    co_await Until([quest] { return DataWrapperTutorialDialog::HasDialogPlayed(quest->dialogId); });
    const std::string item = quest->requirement.id;
    guidedBuilding = task == Task::Build ? item : ConfigWrapperItem::GetCraftSource(item);
    for (; !activeQuest->isCompleted; co_await NextFrame()) {
        const auto building = MapManager::Instance()->GetBuildingById(guidedBuilding);
        if (!building || OverlayScene::IsOpen() || RunningTutorial::Any() || DialogController::Instance()->Popup().IsActive()) PointAt({});
        else if (task == Task::Build) PointAt(NextForBuilding(*building));
        else if (task == Task::Collect) PointAt(NextForCollecting(*building, item));
        else if (RecipesOpenAt(*building)) co_await ShowDrag(item);
        else PointAt(&building->Object());
    }
    guidedBuilding.clear();
    PointAt({});
}

Handle<SceneObject> FTUEPassiveTut::NextForBuilding(BuildingObject& building) {
    const auto popup = IfOpen<UpgradeHouseUI>();
    if (!popup || popup->House().Peek() != &building) return &building.Object();
    const auto isOpen = [](const Handle<RequirementRow>& row) { return row->IsActive() && !row->IsCompleted(); };
    if (const auto row = FirstThat(popup->Elements(), [&](const auto& each) { return isOpen(each) && each->HasEnoughItem(); }))
        return &row->UseButton();
    const auto row = FirstThat(popup->Elements(), isOpen);
    return row ? &row->FindButton() : nullptr;
}

// If the player waits for the item in the popup, it is finished at once.
Handle<SceneObject> FTUEPassiveTut::NextForCollecting(BuildingObject& building, const std::string& item) {
    const auto holdsIt = [&](const auto& holder) { return holder->Craft() && holder->Craft()->id == item; };
    if (const auto popup = RecipesOpenAt(building)) {
        const auto slot = FirstThat(popup->Slots(), holdsIt);
        if (slot && !Crafts::IsComplete(*slot->Craft())) slot->ForceComplete();
        return slot ? &slot->Object() : nullptr;
    }
    const auto workshop = building.Get<ProductionBuilding>();
    const auto bubble = workshop ? FirstThat(workshop->Bubbles(), holdsIt) : Handle<HarvestTool>();
    return bubble && Crafts::IsComplete(*bubble->Craft()) ? &bubble->Object() : &building.Object();
}

Routine FTUEPassiveTut::ShowDrag(std::string item) {
    constexpr double secondsOfGrip = 0.33;
    const Handle<CraftingUI> popup = CraftingUI::Instance();
    const auto cards = popup->Object().GetAllInChildren<ToolUI>();
    auto card = FirstThat(cards, [&](const auto& each) { return each->ID() == item; });
    if (!card && !cards.empty()) card = cards.front();
    auto slot = FirstThat(popup->Slots(), [](const auto& each) { return !each->Craft(); });
    if (!slot) slot = popup->Slots().front();
    if (!card || !CanBeTapped(card->Object())) co_return PointAt({});

    PointAt(&card->Object());
    hand->Play("press");
    co_await Seconds(secondsOfGrip);
    target = {};
    hand->Play("idle");
    for (float way = 0; way <= 1 && popup->IsOpen() && !activeQuest->isCompleted; way += Clock::FrameSeconds()) {
        const Vector2 from = ScreenPointOf(card->Object());
        hand->Object().SetPosition(from + (ScreenPointOf(slot->Object()) - from) * way);
        co_await NextFrame();
    }
    hand->Play("throw");
    co_await Seconds(secondsOfGrip);
}

void FTUEPassiveTut::PointAt(Handle<SceneObject> newTarget) {
    const bool isInPopup = newTarget && newTarget->GetInParents<Popup>();
    target = isInPopup && !CanBeTapped(*newTarget) ? Handle<SceneObject>() : newTarget;
    hand->Object().SetActive(bool(target));
    if (!target) return;
    canvas->SetOrder(isInPopup ? orderOverPopups : orderOnIsland);
    hand->PlayUnlessPlaying("tap", true);
}

void FTUEPassiveTut::OnLateFrame() {
    if (target && !OverlayScene::IsOpen()) hand->Object().SetPosition(ScreenPointOf(*target));
    if (!guidedBuilding.empty() && ArrowFind::Instance()->SearchId() == guidedBuilding) ArrowFind::HideAll();
}
