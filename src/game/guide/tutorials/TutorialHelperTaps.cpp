// Taps, crafts and timers of TutorialHelper.
#include "game/buildmenu/BuildingUI.h"
#include "game/buildmenu/cards/MenuCard.h"
#include "game/buildmenu/tabs/TabEnergy.h"
#include "game/core/Constants.h"
#include "game/crafting/buildings/ProductionBuilding.h"
#include "game/crafting/popup/CraftingUI.h"
#include "game/crafting/salvage/SalvageSlotCrafting.h"
#include "game/crafting/salvage/SalvageUI.h"
#include "game/farm/plots/Farm.h"
#include "game/farm/plots/PlantingUI.h"
#include "game/guide/tutorials/TutorialHelper.h"
#include "game/island/MapDataHolders.h"
#include "game/island/MapManager.h"
#include "game/objects/resources/Mineral.h"
#include "game/objects/resources/SharedHarvestMineralUI.h"
#include "game/objects/upgrade/UpgradeHouseUI.h"
#include "game/objects/yielding/EnergyBuilding.h"
#include "game/objects/yielding/EnergyTradeBuilding.h"
#include "game/rewards/RewardPopupQueue.h"
#include "game/save/DataController.h"
#include "game/save/TimeManager.h"
#include "game/save/island/DataWrapperTool.h"
#include "game/shell/popups/QueueShowManager.h"

namespace {
// An id for which the menu has no card is skipped, so a step that names one passes without an
// effect.
void ClickCard(std::string_view id) {
    if (const auto card = BuildingUI::Instance()->Card(id)) card->OnClick();
}

// Runs on the next frame, after the tap in this frame has started its craft.
void ChangeCraftsOf(std::string id, std::function<void(const QueuedCraft&)> change) {
    // The id and the change are moved into the closure because the callback runs after this
    // function has returned and its parameters are gone.
    Routines::DelayInvoke([id = std::move(id), change = std::move(change)] {
        // The change applies to every craft returned for the id, so two queued crafts of the same
        // tool are both altered.
        for (const QueuedCraft& craft : DataWrapperTool::GetAllCraftStatesById(id)) change(craft);
        Crafts::AnnounceChange();
        // The save follows the loop so that it contains the changed crafts.
        DataController::SaveData(true);
    });
}
}

void TutorialHelper::ActivateMineral(Handle<Vector2IntHolder> cell) {
    // The mineral is looked up just to test the cell; an empty cell leaves the shared UI as it is.
    if (MapManager::Instance()->GetMineral(cell->Vector())) SharedHarvestMineralUI::Get().Activate();
}

void TutorialHelper::ClickMineral(Handle<Vector2IntHolder> cell) {
    // The shared harvest UI is activated before the mineral receives its tap. On an empty cell,
    // neither step does anything.
    ActivateMineral(cell);
    if (const auto mineral = MapManager::Instance()->GetMineral(cell->Vector())) mineral->OnClick();
}

void TutorialHelper::ClickBuilding(std::string buildingId) {
    // The farm id is a special case: rather than tapping a building, it opens the planting UI for
    // an empty plot. If no plot is empty, nothing opens. Other ids go to the building on the map.
    if (buildingId == Constants::ID::FARM_ID) {
        if (const auto plot = Farm::GetEmptyFarm()) PlantingUI::Instance()->Show(plot);
    } else if (const auto building = MapManager::Instance()->GetBuildingById(buildingId)) building->OnClick();
}

void TutorialHelper::ClickBuildHouse(std::string id) { ClickCard(id); }
void TutorialHelper::ClickBuildAnimal(std::string id) { ClickCard(id); }
void TutorialHelper::OnClickFreeEnergy() { BuildingUI::Instance()->EnergyTab()->OnClickFreeEnergy(); }

void TutorialHelper::ClickUpgrade(int index) {
    constexpr int lastRow = 2;
    // Accepts 0, 1 and 2; other indexes are ignored. The list of elements must have an entry for
    // each index that passes.
    if (index < 0 || index > lastRow) return;
    RequirementRow& row = *UpgradeHouseUI::Instance()->Elements().at(std::size_t(index));
    // Hidden and already completed rows are left alone, so repeating a tap on a finished row has
    // no effect.
    if (!row.IsActive() || row.IsCompleted()) return;
    // A row with enough items is tapped as the player would do it; a row that lacks some is forced
    // instead.
    if (row.HasEnoughItem()) row.OnClickUse();
    else row.ForceUpgrade();
}

void TutorialHelper::CloseUpgradeUI() { UpgradeHouseUI::CloseStatic(); }

// --- Crafts and timers ---

void TutorialHelper::CompleteToolCraft(std::string id) { ChangeCraftsOf(std::move(id), DataWrapperTool::ForceCompleteCraft); }

void TutorialHelper::ReduceToolTimeRemain(std::string id) {
    ChangeCraftsOf(std::move(id), [](const QueuedCraft& craft) {
        constexpr int secondsLeft = 30;
        // Shifts the creation time by the gap between the wanted and the current finish time,
        // which works because the finish time moves along with it. With now at 1000 and the finish
        // at 1600, the shift is 1000 + 30 - 1600 = -570, and the finish becomes 1030. A craft with
        // less than 30 seconds left is lengthened to 30.
        craft->timeStampCreate += TimeManager::UnixTimeNow() + secondsLeft - DataWrapperTool::GetFinishTime(*craft);
    });
}

void TutorialHelper::CollectTool(std::string buildingId) {
    const auto building = MapManager::Instance()->GetBuildingById<ProductionBuilding>(buildingId);
    const auto queue = DataWrapperTool::GetCraftingItemsByBuildingId(buildingId);
    // This test has to come before the calls of front below, which need a queue that is not empty.
    if (!building || queue.empty()) return;
    // The first bubble is handed to Collect as the object the item comes from; a building without
    // bubbles stands in for it.
    const SceneObject& from = building->Bubbles().empty() ? building->Object() : building->Bubbles().front()->Object();
    // One call collects one craft, the first in the queue, and announces it only if Collect
    // reports success.
    if (Crafts::Collect(queue.front(), from)) Crafts::AnnounceCollected(queue.front());
}

// Needs at least one crafting slot, since the first one is taken without a test.
void TutorialHelper::OnClickCompleteTool() { CraftingUI::Instance()->Slots().front()->OnClickComplete(); }

// Works on the last slot, whereas the completion below uses the first.
void TutorialHelper::PrepareSalvageSlot() { SalvageUI::Instance()->Slots().back()->OnClickCancel(); }
void TutorialHelper::OnClickCompleteSalvage() {
    SalvageUI::Instance()->Slots().front()->Get<SalvageSlotCrafting>()->HarvestOnTut();
    // IsIdle is passed as a function and not called here, so it can be evaluated later, once the
    // gift is under way.
    QueueShowManager::Instance()->Hold("first_salvage", &RewardPopupQueue::IsIdle);  // nothing interrupts the gift
}

void TutorialHelper::ReduceEnergyTime(std::string buildingId) {
    // The id alone does not tell which of the two building types it belongs to, so both typed
    // lookups are tried and one without a result is skipped.
    if (const auto campfire = MapManager::Instance()->GetBuildingById<EnergyTradeBuilding>(buildingId)) campfire->ForceComplete();
    if (const auto bath = MapManager::Instance()->GetBuildingById<EnergyBuilding>(buildingId)) bath->ForceComplete();
}
