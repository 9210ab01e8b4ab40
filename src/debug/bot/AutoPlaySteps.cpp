#include "debug/bot/AutoPlaySteps.h"

#include "debug/bot/AutoPlayController.h"
#include "debug/bot/AutoPlayFindPathToObject.h"
#include "debug/bot/AutoPlayUtils.h"
#include "debug/bot/tasks/AutoPlayBuildingQuest.h"
#include "debug/bot/tasks/AutoPlayReceiveItemQuest.h"
#include "game/buildmenu/BuildingUI.h"
#include "game/buildmenu/cards/MenuCard.h"
#include "game/catalog/island/ConfigWrapperAnimal.h"
#include "game/catalog/island/ConfigWrapperBuilding.h"
#include "game/catalog/items/ConfigWrapperItem.h"
#include "game/characters/CharacterController.h"
#include "game/core/Constants.h"
#include "game/core/Contains.h"
#include "game/crafting/dining/EatingUI.h"
#include "game/crafting/dining/SlotEating.h"
#include "game/crafting/popup/CraftingPopup.h"
#include "game/crafting/popup/SlotCrafting.h"
#include "game/crafting/popup/ToolUI.h"
#include "game/crafting/salvage/SalvageSlotCrafting.h"
#include "game/crafting/salvage/SalvageUI.h"
#include "game/farm/GrowthPanel.h"
#include "game/farm/animals/Animal.h"
#include "game/farm/plots/Farm.h"
#include "game/farm/plots/PlantingUI.h"
#include "game/island/CameraController.h"
#include "game/island/MapManager.h"
#include "game/objects/Harvester.h"
#include "game/objects/bridges/Bridge.h"
#include "game/objects/buildings/BuildingObject.h"
#include "game/objects/moving/MoveObjectUI.h"
#include "game/objects/obstacles/Obstacle.h"
#include "game/objects/resources/Mineral.h"
#include "game/objects/resources/MultipleCostMineralUI.h"
#include "game/objects/upgrade/RequirementRow.h"
#include "game/save/island/DataWrapperAnimal.h"
#include "game/save/player/CharacterName.h"
#include "game/save/player/DataWrapperItem.h"
#include "game/shell/popups/Notify.h"
#include "game/treasures/chests/OpenChestPanel.h"
#include "runtime/base/Random.h"

namespace {
Handle<SlotCrafting> FirstBusySlot(const CraftingPopup& popup) {
    const auto slot = std::ranges::find_if(popup.Slots(), [](const auto& one) { return bool(one->Craft()); });
    return slot == popup.Slots().end() ? nullptr : *slot;
}

int MissingOf(const CountObject& cost) { return cost.count - DataWrapperItem::GetItem(cost.id); }
}

// --- Starting another task ---

void AutoPlaySteps::Receive(const std::string& itemId, int count) {
    AutoPlayUtils::PlaySmallTask<AutoPlayReceiveItemQuest>(itemId, count, AchievementType::ReceiveItem);
}

void AutoPlaySteps::Build(const std::string& id, int count) {
    AutoPlayUtils::PlaySmallTask<AutoPlayBuildingQuest>(id, count, AchievementType::BuildHouse);
}

bool AutoPlaySteps::ReachOrClearWayTo(Vector2Int cell) {
    if (Harvester::Path path; Lead().CanMoveTo(cell, path)) return true;
    AutoPlayController::Instance()->GetState<AutoPlayFindPathToObject>().Activate(cell);
    return false;
}

// --- Finding and showing ---

Harvester& AutoPlaySteps::Lead() { return *CharacterController::Instance()->GetHarvester(CharacterName::Peter); }

Vector2Int AutoPlaySteps::StartCellOf(const Bridge& bridge) {
    return MapManager::Instance()->GetBridgeConfig(bridge.ID())->anchorPositions.at(0);
}

std::vector<Handle<Obstacle>> AutoPlaySteps::ObstaclesOf(std::string_view baseId) {
    auto obstacles = MapManager::Instance()->GetAllBuildingOnMap<Obstacle>();
    std::erase_if(obstacles, [&](const auto& one) { return one->MessageId() != baseId && one->ID() != baseId; });
    return obstacles;
}

void AutoPlaySteps::LookAt(SceneObject& object) { CameraController::Instance()->MoveTo(&object, {0, 1, 0}, 1); }

void AutoPlaySteps::Say(const std::string& text) { Notify::Instance()->Show(text, 3); }

Handle<DragCard> AutoPlaySteps::CardIn(const SceneObject& popup, std::string_view id) {
    for (const Handle<DragCard>& card : popup.GetAllInChildren<DragCard>())
        if (card->ID() == id) return card;
    return {};
}

// --- Harvesting ---

bool AutoPlaySteps::IsOwned(const CountObject& cost) { return MissingOf(cost) <= 0; }

bool AutoPlaySteps::Procure(const CountObject& cost) {
    const bool isAdded = cost.id == "s_001" || cost.id == "s_002";
    if (isAdded) DataWrapperItem::AddItem(cost.id, MissingOf(cost));
    else Receive(cost.id, MissingOf(cost));
    return isAdded;
}

bool AutoPlaySteps::PayInPopupOf(const Mineral& mineral) {
    if (IsOpen<OpenChestPanel>()) {
        if (mineral.IsActive()) OpenChestPanel::Instance()->OnClickOpen();
        else OpenChestPanel::Instance()->Close();
        return true;
    }
    if (!IsOpen<MultipleCostMineralUI>()) return false;

    const auto rows = MultipleCostMineralUI::Instance()->Object().GetAllInChildren<RequirementRow>();
    const auto row = std::ranges::find_if(rows, [](const auto& one) { return !one->IsCompleted(); });
    if (row == rows.end()) Say("ERROR!!!");
    else if ((*row)->HasEnoughItem()) (*row)->OnClickUse();
    else Receive((*row)->ID(), (*row)->Requirement());
    return true;
}

// --- Building ---

void AutoPlaySteps::PlaceFromMenu(const std::string& id, int tab) {
    if (IsOpen<BuildingUI>()) {
        if (const Handle<MenuCard> card = BuildingUI::Instance()->Card(id)) card->OnClick();
    } else if (!IsOpen<MoveObjectUI>()) BuildingUI::Instance()->Show(tab);
    else if (MoveObjectUI::Instance()->CanConfirm()) MoveObjectUI::Instance()->Yes();
    else {
        // New objects appear near the middle of the view. There is no room, so the next attempt is made somewhere else.
        MoveObjectUI::Instance()->No();
        const auto houses = MapManager::Instance()->GetAllBuildingOnMap();
        LookAt(houses.at(std::size_t(Random::Range(0, int(houses.size()))))->Object());
    }
}

// --- Crafting and eating ---

std::string AutoPlaySteps::GoToWorkshopOf(const std::string& itemId) {
    const std::string source = ConfigWrapperItem::GetCraftSource(itemId);
    if (!source.starts_with('b')) return "";
    auto levels = ConfigWrapperBuilding::GetAllDataOfBuilding(source);
    std::erase_if(levels, [&](const auto& level) { return !Contains(level->canCraft, itemId); });
    if (levels.empty()) return "";

    const int required = std::ranges::min(levels, {}, [](const auto& level) { return level->level; })->level;
    const Handle<BuildingObject> workshop = MapManager::Instance()->GetBuildingById(source);
    if (!workshop || workshop->Level() < required) {
        Build(source, required);
        return "";
    }
    LookAt(workshop->Object());
    return source;
}

Handle<CraftingPopup> AutoPlaySteps::CraftingAt(std::string_view buildingId) {
    for (const Handle<CraftingPopup>& popup : Scenes::FindAll<CraftingPopup>())
        if (popup->IsOpen() && popup->IdBuilding() == buildingId) return popup;
    return {};
}

bool AutoPlaySteps::HandleQueue(const CraftingPopup& popup) {
    const Handle<SlotCrafting> slot = FirstBusySlot(popup);
    if (!slot) return false;
    if (slot->IsComplete()) slot->Harvest();
    else slot->OnClickComplete();
    return true;
}

void AutoPlaySteps::Salvage() {
    const std::string id(Constants::ID::SALVAGE_ID);
    const Handle<BuildingObject> yard = MapManager::Instance()->GetBuildingById(id);
    if (!yard || !yard->IsBuilt()) return Build(id, 1);
    if (!IsOpen<SalvageUI>()) {
        LookAt(yard->Object());
        return SalvageUI::Instance()->Init(id);
    }

    if (const Handle<SlotCrafting> slot = FirstBusySlot(*SalvageUI::Instance())) {
        if (slot->IsComplete()) slot->Get<SalvageSlotCrafting>()->QuickHarvest();
        else slot->OnClickComplete();
        return;
    }
    const Handle<ToolUI> card = SalvageUI::Instance()->Object().GetInChildren<ToolUI>();
    const std::vector<CountObject> costs = ConfigWrapperItem::GetCraftableItem(card->ID())->requirements;
    const auto lacking = std::ranges::find_if_not(costs, IsOwned);
    if (lacking == costs.end()) card->OnClick();
    else Receive(lacking->id, MissingOf(*lacking));
}

void AutoPlaySteps::OpenTable() {
    const Handle<BuildingObject> table = MapManager::Instance()->GetBuildingById(Constants::ID::TABLE_ID);
    if (!table) return;
    LookAt(table->Object());
    EatingUI::Instance()->Init(table->ID());
}

void AutoPlaySteps::EatEverything() {
    const auto plates = EatingUI::Instance()->Object().GetAllInChildren<SlotEating>();
    if (std::ranges::any_of(plates, [](const auto& plate) { return plate->HasFood(); })) return EatingUI::Instance()->OnClickEat();

    for (const std::string& food : std::vector(DataWrapperItem::GetAllFoodInInventory()))
        if (const Handle<DragCard> card = CardIn<EatingUI>(food)) {
            card->OnClick();  // selects it
            card->OnClick();
        }
}

// --- Farming ---

void AutoPlaySteps::Cultivate(Farm& plot, const std::string& plantId) {
    if (plot.CanHarvest()) plot.TryHarvest(true);
    else if (plot.HasPlant()) plot.ForceComplete();
    else if (!IsOpen<PlantingUI>()) PlantingUI::Instance()->Show(&plot);
    else {
        PlantingUI::Instance()->OnDragPlantElement(plantId, {});
        plot.TryPlanting();
    }
}

void AutoPlaySteps::FeedAnimal(const std::string& animalId, Feed fetched) {
    const Handle<Animal> animal = MapManager::Instance()->Registry().GetById<Animal>(animalId);
    if (!animal) return Build(animalId, 1);

    const CountObject food = ConfigWrapperAnimal::GetAnimalData(animalId)->requirement;
    if (DataWrapperAnimal::GetAnimalState(animalId, 0)->IsHungry()) {
        if (IsOwned(food)) animal->Feed();
        else Receive(food.id, fetched == Feed::WholePortion ? food.count : MissingOf(food));
    } else if (animal->Object().GetInChildren<GrowthPanel>()) animal->OnClickComplete();
    else animal->OnClick();
}
