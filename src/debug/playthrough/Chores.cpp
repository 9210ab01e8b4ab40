#include "debug/playthrough/Chores.h"

#include "debug/bot/AutoPlayController.h"
#include "debug/bot/AutoPlayFindPathToObject.h"
#include "debug/bot/AutoPlaySteps.h"
#include "debug/bot/AutoPlayUtils.h"
#include "debug/bot/tasks/AutoPlayConsumeItemQuest.h"
#include "debug/bot/tasks/AutoPlayCraftQuest.h"
#include "debug/bot/tasks/AutoPlayHarvestQuest.h"
#include "debug/bot/tasks/AutoPlayReceiveItemQuest.h"
#include "debug/playthrough/Patience.h"
#include "debug/playthrough/Story.h"
#include "game/buildmenu/NotiController.h"
#include "game/catalog/island/ConfigWrapperDecoration.h"
#include "game/catalog/island/ConfigWrapperResource.h"
#include "game/catalog/items/ConfigWrapperItem.h"
#include "game/catalog/items/ConfigWrapperOrder.h"
#include "game/core/Constants.h"
#include "game/core/Contains.h"
#include "game/crafting/popup/BoosterTimeElement.h"
#include "game/crafting/popup/CraftingPopup.h"
#include "game/crafting/popup/CraftingUI.h"
#include "game/farm/decorations/Decoration.h"
#include "game/farm/decorations/PirateWheelDecoration.h"
#include "game/gifts/wheel/PirateWheel.h"
#include "game/gifts/wheel/PirateWheelBuilding.h"
#include "game/island/MapManager.h"
#include "game/objects/buildings/BuildingObject.h"
#include "game/objects/resources/Mineral.h"
#include "game/objects/upgrade/UpgradeHouseUI.h"
#include "game/objects/yielding/EnergyBuilding.h"
#include "game/objects/yielding/EnergyTradeBuilding.h"
#include "game/objects/yielding/RewardObstacle.h"
#include "game/quests/decor/DecorBuilding.h"
#include "game/quests/decor/DecorQuestController.h"
#include "game/quests/decor/DecorQuestElement.h"
#include "game/quests/decor/DecorQuestListener.h"
#include "game/quests/decor/DecorQuestPanel.h"
#include "game/quests/main/QuestElement.h"
#include "game/quests/main/QuestPanel.h"
#include "game/save/island/DataWrapperBuilding.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/player/DataWrapperItem.h"
#include "game/save/player/DataWrapperStorage.h"
#include "game/save/player/DataWrapperTutorialDialog.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "game/shell/popups/UIHolder.h"
#include "game/shell/scenes/SceneController.h"
#include "game/trade/OrderRequest.h"
#include "game/trade/OrderSourceObject.h"
#include "game/trade/tribal/TribalBuilding.h"
#include "game/travel/MapElement.h"
#include "game/travel/MapUIPopup.h"
#include "game/travel/Travel.h"
#include "game/treasures/instant/HarvestMineralAdsUI.h"
#include "game/treasures/instant/MineralInstant.h"
#include "runtime/app/Sight.h"

namespace {
Wait AMoment() { return Seconds(AutoPlayController::DelayPerClick()); }

// One errand follows the other for ever.
bool HasTakenErrand() { return Story::IsOnlyErrandLeft() && AutoPlayController::CurrentState() != AutoPlayController::idle; }

bool IsFromAnotherIsland(const std::string& itemId) {
    const int origin = ConfigWrapperItem::GetMapSpecific(itemId);
    return origin > Constants::HOME_ISLAND && origin != Chores::Island();
}

// No harvest is sure to bring it, so a player who has no luck buys it.
bool ComesByChance(const std::string& itemId) {
    const std::vector<std::string> sources = AutoPlayReceiveItemQuest::SourcesOf(itemId);
    return !sources.empty() && std::ranges::all_of(sources, [](const std::string& source) {
        const auto resource = ConfigWrapperResource::GetResourceData(source);
        return resource && resource->rewards.empty();
    });
}

template<class T> Handle<T> StandingHere(std::string_view id) {
    for (const Handle<T>& thing : Scenes::FindAll<T>())
        if (thing->ID() == id) return thing;
    return {};
}

// As a player who keeps what a building gives: pays for not waiting, or takes it.
template<class Building> bool TryToCollect(const Handle<BuildingObject>& any) {
    const Handle<Building> building = any->Get<Building>();
    if (!building) return false;
    if (building->IsCountingDown()) building->OnClickComplete();
    else building->OnClickHarvest();
    return true;
}
}

bool Chores::IsAshore() {
    return MapManager::HasInstance() && MapManager::Instance()->HasLoadMap() && SceneController::Instance().CanLoadScene();
}

int Chores::Island() { return DataWrapperInfo::CurrentMap().id; }

Routine Chores::WaitForBot() {
    do co_await AMoment();
    while (!IsAshore() || !(AutoPlayController::Instance()->IsOutOfWork() || HasTakenErrand()));
}

// --- Getting about ---

Routine Chores::Sail(int mapId) {
    LogInfo("[Playthrough] sails to island " + std::to_string(mapId));
    *AutoPlayController::active = false;
    for (const Patience waiting(patience); Island() != mapId && !waiting.HasRunOut(); co_await AMoment()) {
        if (AutoPlayController::IsBeingTaught()) break;
        MapUIPopup& map = *MapUIPopup::Instance();
        if (!map.IsOpen()) map.PointToIsland(mapId);
        else if (mapId == Constants::HOME_ISLAND) map.OnClickHomeButton();
        else
            for (const Handle<MapElement>& island : map.Object().GetAllInChildren<MapElement>())
                if (island->MapId() == mapId) island->OnClickGo();
    }
    co_await Until(IsAshore);
    AutoPlayUtils::CloseAllPopup();
    *AutoPlayController::active = true;
}

Routine Chores::ComeBackTomorrow() {
    LogInfo("[Playthrough] comes back tomorrow");
    StayAway(24 * 60 * 60);
    co_await AMoment();
    Travel::GoToMap(Island());
    co_await Until(IsAshore);
}

bool Chores::HarvestAnything() {
    for (const Handle<Mineral>& mineral : MapManager::Instance()->Registry().GetAll<Mineral>()) {
        if (mineral->Data()->cost.id != Constants::ID::ENERGY_ID || !mineral->IsUnlocked()) continue;
        if (!MapManager::Instance()->IsZoneUnlock(mineral->CurrentCellPos()) || !AutoPlaySteps::Lead().CanMoveTo(*mineral)) continue;
        AutoPlayUtils::PlaySmallTask<AutoPlayHarvestQuest>(mineral->ID(), 1, AchievementType::MiningResource);
        return true;
    }
    return false;
}

// --- Quests ---

Routine Chores::WorkOn(QuestData quest) {
    const Handle<QuestElement> row = QuestPanel::Instance()->GetQuestElement(quest.id);
    if (!row) co_return;
    if (!DataWrapperTutorialDialog::HasDialogPlayed(quest.dialogId)) co_return row->OnClick();
    row->WorkAround();  // as the second tap on it does
    const Record<QuestState> state = DataWrapperQuest::GetQuestState(quest.id);
    if (!state) co_return;

    if (AchievementType(quest.type) == AchievementType::ReachZone) AutoPlayController::Instance()->WorkOn(state);
    else if (AchievementType(quest.type) == AchievementType::BuildHouse) co_await Do(AchievementType::BuildHouse, quest.requirement);
    else co_await Do(AchievementType(quest.type), {quest.requirement.id, 1});
}

Routine Chores::Do(AchievementType type, CountObject goal) {
    const std::string& id = goal.id;
    const MapManager& island = *MapManager::Instance();
    switch (type) {
        case AchievementType::MiningResource:
            if (id == Constants::AdsName::PIRATE_WHEEL) co_await SpinWheel();
            else if (ConfigWrapperDecoration::GetDecorationData(id)) co_await CollectFromDecoration(id);
            else if (island.GetBuildingById(id)) co_await CollectFromBuilding(id);
            else if (StandingHere<MineralInstant>(id)) co_await TakeTreasure(id);
            else if (id != Constants::ID::HIDDEN_QUEST_ID) AutoPlayUtils::PlaySmallTask<AutoPlayHarvestQuest>(id, goal.count, type);
            break;
        case AchievementType::ReceiveItem:
            if (!IsFromAnotherIsland(id)) AutoPlaySteps::Receive(id, goal.count);
            break;
        case AchievementType::BuildHouse:
            if (island.GetBuildingById<DecorBuilding>(id)) co_await DoDecorQuest();
            else {
                co_await FetchForBuilding(id);
                AutoPlaySteps::Build(id, goal.count);
            }
            break;
        case AchievementType::StartCrafting:
            if (ConfigWrapperOrder::GetOrderSourceData(id)) co_await FillOrder(id);
            else AutoPlayUtils::PlaySmallTask<AutoPlayCraftQuest>(id, goal.count, type);
            break;
        case AchievementType::ConsumeItem:
            if (ConfigWrapperItem::GetBoosterTimeData(id)) co_await UseBooster(id);
            else AutoPlayUtils::PlaySmallTask<AutoPlayConsumeItemQuest>(id, goal.count, type);
            break;
        case AchievementType::PlaceDecor: co_await PlaceDecoration(id); break;
        default: break;
    }
}

// --- Gathering ---

Routine Chores::Fetch(CountObject wanted) {
    if (AutoPlaySteps::IsOwned(wanted)) co_return;
    const int here = Island();
    if (IsFromAnotherIsland(wanted.id)) co_await Sail(ConfigWrapperItem::GetMapSpecific(wanted.id));
    for (const Patience trying(patience); !trying.HasRunOut();) {
        co_await WaitForBot();
        if (AutoPlaySteps::IsOwned(wanted)) break;
        AutoPlaySteps::Receive(wanted.id, wanted.count - DataWrapperItem::GetItem(wanted.id));
    }
    co_await WaitForBot();
    while (Island() != here) {
        co_await Sail(here);
        co_await WaitForBot();
    }
}

// What the bot cannot get for the next level: it neither sails nor buys at home.
Routine Chores::FetchForBuilding(std::string id) {
    if (const auto house = MapManager::Instance()->GetBuildingById(id); !house || !house->CanUpgrade()) co_return;
    const std::vector<CountObject> requirements = DataWrapperBuilding::GetNextBuildingData(id)->requirements;
    for (std::size_t row = 0; row < requirements.size(); ++row) {
        const CountObject& needed = requirements[row];
        if (Contains(DataWrapperBuilding::GetBuildingState(id)->upgradeCompleted, int(row)) || AutoPlaySteps::IsOwned(needed)) continue;
        if (IsFromAnotherIsland(needed.id)) co_return co_await Fetch(needed);
        if (!ComesByChance(needed.id) || !ConfigWrapperItem::IsItemCanBuy(needed.id)) continue;
        UpgradeHouseUI::Instance()->Init(id);
        UpgradeHouseUI::Instance()->Elements().at(row)->OnClickUseGem();
        co_return;
    }
}

// --- Things on the island ---

Routine Chores::PlaceDecoration(std::string id) {
    const auto decoration = ConfigWrapperDecoration::GetDecorationData(id);
    if (DataWrapperInfo::Level() < decoration->unlockLevel) co_return;
    const bool isStored = DataWrapperStorage::GetObjectInStorage(id)->count > 0;
    if (!isStored) co_await Fetch(decoration->cost);
    if (!isStored && !AutoPlaySteps::IsOwned(decoration->cost)) co_return;

    constexpr int taps = 3;  // the menu, the card, yes
    for (int tap = 0; tap < taps; ++tap) {
        AutoPlaySteps::PutUp(id, isStored ? NotiController::DecorStorage : NotiController::BuyDecor);
        co_await AMoment();
    }
}

Routine Chores::CollectFromDecoration(std::string id) {
    if (!StandingHere<Decoration>(id)) co_await PlaceDecoration(id);
    for (const Handle<Decoration>& decoration : Scenes::FindAll<Decoration>())
        if (decoration->ID() == id) decoration->OnClick();
}

Routine Chores::CollectFromBuilding(std::string id) {
    const Handle<BuildingObject> building = MapManager::Instance()->GetBuildingById(id);
    const bool givesAtEveryLevel = building->Get<EnergyBuilding>() || building->Get<EnergyTradeBuilding>();
    if (givesAtEveryLevel ? !building->IsBuilt() : !building->IsMaxLevel())
        co_await Do(AchievementType::BuildHouse, {id, building->Level() + 1});
    else if (!TryToCollect<EnergyBuilding>(building) && !TryToCollect<EnergyTradeBuilding>(building) &&
             !TryToCollect<RewardObstacle>(building))
        building->OnClick();
}

Routine Chores::TakeTreasure(std::string id) {
    const Handle<MineralInstant> treasure = StandingHere<MineralInstant>(id);
    if (!AutoPlaySteps::Lead().CanMoveTo(*treasure)) {
        AutoPlayController::Instance()->GetState<AutoPlayFindPathToObject>().Activate(treasure);
        co_return;
    }
    treasure->OnClick();
    co_await AMoment();
    if (const auto bubble = treasure ? treasure->Object().GetInChildren<HarvestMineralAdsUI>() : nullptr) bubble->OnClickBuy();
}

Routine Chores::SpinWheel() {
    if (const auto own = Scenes::FindFirst<PirateWheelDecoration>()) own->OnClick();
    else if (const auto stand = Scenes::FindFirst<PirateWheelBuilding>()) stand->OnClick();
    co_await AMoment();
    if (!PirateWheel::IsShowing()) co_return;
    if (DataWrapperInfo::CurrentMap().wheelState.freeSpinToday) PirateWheel::Instance()->OnClickTurnWheelFree();
    else PirateWheel::Instance()->OnClickTurnWheelGem();
    co_await Until([] { return !PirateWheel::IsShowing(); });
}

// What is at hand is given; else the first order is bought.
Routine Chores::FillOrder(std::string boardId) {
    if (const auto boat = OrderSourceObject::Find(boardId)) boat->OnClick();
    else if (const auto village = Scenes::FindFirst<TribalBuilding>()) village->OnClick();
    co_await AMoment();

    const auto orders = UIHolder::Instance()->Object().GetAllInChildren<OrderRequest>();
    if (const auto covered = std::ranges::find_if(orders, [](const auto& order) { return order->CanGive(); }); covered != orders.end())
        (*covered)->OnClickGive();
    else if (!orders.empty()) orders.front()->OnClickUseGem();
    co_await Seconds(2);
}

// On the first recipe of the workshop.
Routine Chores::UseBooster(std::string id) {
    const std::string workshop(Constants::ID::WORKSHOP_ID), recipe = CraftingPopup::RecipesOf(workshop).at(0);
    co_await Fetch({id, 1});
    for (const CountObject& material : ConfigWrapperItem::GetCraftableItem(recipe)->requirements) co_await Fetch(material);

    MapManager::Instance()->GetBuildingById(workshop)->OnClick();
    co_await AMoment();
    CraftingUI::Instance()->StartRecipe(recipe);
    for (const auto& booster : CraftingUI::Instance()->Object().GetAllInChildren<BoosterTimeElement>(true))
        if (booster->ID() == id) booster->OnClickUse();
    AutoPlayUtils::CloseAllPopup();
}

// Claims what is reached on Grayson's list, or works on its first open step.
Routine Chores::DoDecorQuest() {
    const auto list = Scenes::FindFirst<DecorQuestController>();
    if (!list) co_return;
    list->OnClick();
    co_await AMoment();
    if (!DecorQuestPanel::IsShowing()) co_return;

    std::optional<std::pair<AchievementType, CountObject>> open;
    for (const auto& row : DecorQuestPanel::Instance()->Object().GetAllInChildren<DecorQuestElement>()) {
        if (DecorQuestListener::CanClaim(*row->State)) {
            row->OnClick();
            co_return;
        }
        if (!open && !row->State->claimedStep) open = {AchievementType(row->Data->type), row->State->CurrentStepData().requirement};
    }
    co_await Until([] { return !DecorQuestPanel::IsShowing(); });  // the bar fills while it is open
    co_await WaitForBot();
    if (open) co_await Do(open->first, open->second);
}
