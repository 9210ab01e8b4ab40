#include "debug/playthrough/Chores.h"

#include "debug/bot/AutoPlayController.h"
#include "debug/bot/AutoPlaySteps.h"
#include "debug/bot/AutoPlayUtils.h"
#include "debug/bot/tasks/AutoPlayConsumeItemQuest.h"
#include "debug/bot/tasks/AutoPlayCraftQuest.h"
#include "debug/bot/tasks/AutoPlayHarvestQuest.h"
#include "debug/bot/tasks/AutoPlayReceiveItemQuest.h"
#include "debug/playthrough/ProgressTimeout.h"
#include "debug/playthrough/Story.h"
#include "game/catalog/island/ConfigWrapperDecoration.h"
#include "game/catalog/items/ConfigWrapperItem.h"
#include "game/catalog/items/ConfigWrapperOrder.h"
#include "game/core/Constants.h"
#include "game/core/Contains.h"
#include "game/core/Utils.h"
#include "game/crafting/popup/BoosterTimeElement.h"
#include "game/crafting/popup/CraftingPopup.h"
#include "game/crafting/popup/CraftingUI.h"
#include "game/gifts/wheel/PirateWheel.h"
#include "game/gifts/wheel/PirateWheelBuilding.h"
#include "game/island/MapManager.h"
#include "game/objects/buildings/BuildingObject.h"
#include "game/objects/upgrade/UpgradeHouseUI.h"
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
#include "game/shell/BuildMenu.h"
#include "game/shell/popups/QueueShowManager.h"
#include "game/shell/popups/UIHolder.h"
#include "game/shell/scenes/SceneController.h"
#include "game/story/DialogController.h"
#include "game/trade/OrderRequest.h"
#include "game/trade/OrderSourceObject.h"
#include "game/trade/tribal/TribalBuilding.h"
#include "game/travel/MapElement.h"
#include "game/travel/MapUIPopup.h"
#include "runtime/app/ObjectQueries.h"

namespace {
Wait AMoment() { return Seconds(AutoPlayController::DelayPerClick()); }

// True while the dialog of a quest waits in the queue. At the next visit, the quest may already be done.
bool IsQuestDialogQueued() {
    return QueueShowManager::Instance()->Exists(
        [](const QueueCommand& turn) { return turn.name.starts_with(DialogController::questCommand); });
}

// Errands never run out, so the bot would never be idle.
bool HasTakenErrand() { return Story::IsOnlyErrandLeft() && AutoPlayController::CurrentState() != AutoPlayController::idle; }
}

bool Chores::IsIslandLoaded() {
    return MapManager::HasInstance() && MapManager::Instance()->HasLoadMap() && SceneController::Instance().CanLoadScene();
}

int Chores::Island() { return DataWrapperInfo::CurrentMap().id; }

Routine Chores::WaitForBot() {
    do co_await AMoment();
    while (!IsIslandLoaded() || !(AutoPlayController::Instance()->IsOutOfWork() || HasTakenErrand()));
}

// --- Travelling ---

Routine Chores::Sail(int mapId) {
    for (const ProgressTimeout limit(timeout); IsQuestDialogQueued() && !limit.HasRunOut();) co_await AMoment();
    LogInfo("[Playthrough] sails to island " + std::to_string(mapId));
    *AutoPlayController::active = false;
    for (const ProgressTimeout waiting(timeout); Island() != mapId && !waiting.HasRunOut(); co_await AMoment()) {
        if (AutoPlayController::IsBeingTaught()) break;
        MapUIPopup& map = *MapUIPopup::Instance();
        if (!map.IsOpen()) map.PointToIsland(mapId);
        else if (mapId == Constants::HOME_ISLAND) map.OnClickHomeButton();
        else
            for (const Handle<MapElement>& island : map.Object().GetAllInChildren<MapElement>())
                if (island->MapId() == mapId) island->OnClickGo();
    }
    co_await Until(IsIslandLoaded);
    AutoPlayUtils::CloseAllPopup();
    *AutoPlayController::active = true;
}

Routine Chores::ComeBackTomorrow() {
    LogInfo("[Playthrough] skips to the next day");
    const Handle<MapManager> left = MapManager::Instance();
    SimulateAbsence(Utils::secondsADay);
    co_await Until([left] { return !left; });
    co_await Until(IsIslandLoaded);
}

// --- Quests ---

Routine Chores::WorkOn(QuestData quest) {
    const Handle<QuestElement> row = QuestPanel::Instance()->GetQuestElement(quest.id);
    if (!row) co_return;
    if (!DataWrapperTutorialDialog::HasDialogPlayed(quest.dialogId)) co_return row->OnClick();
    row->WorkAround();  // a second tap on the row does the same
    const Record<QuestState> state = DataWrapperQuest::GetQuestState(quest.id);
    if (!state) co_return;

    if (AchievementType(quest.type) == AchievementType::ReachZone) AutoPlayController::Instance()->WorkOn(state);
    else if (AchievementType(quest.type) == AchievementType::BuildHouse) co_await Do(AchievementType::BuildHouse, quest.requirement);
    else co_await Do(AchievementType(quest.type), {quest.requirement.id, 1});
}

Routine Chores::Do(AchievementType type, CountObject goal) {
    const std::string& id = goal.id;
    switch (type) {
        case AchievementType::MiningResource:
            if (id == Constants::AdsName::PIRATE_WHEEL) co_await SpinWheel();
            else if (id != Constants::ID::HIDDEN_QUEST_ID) AutoPlayUtils::PlaySmallTask<AutoPlayHarvestQuest>(id, goal.count, type);
            break;
        case AchievementType::ReceiveItem: AutoPlaySteps::Receive(id, goal.count); break;
        case AchievementType::BuildHouse:
            if (MapManager::Instance()->GetBuildingById<DecorBuilding>(id)) co_await DoDecorQuest();
            else {
                BuyWhatComesByChance(id);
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
    for (const ProgressTimeout trying(timeout); !trying.HasRunOut();) {
        co_await WaitForBot();
        if (AutoPlaySteps::IsOwned(wanted)) break;
        AutoPlaySteps::Receive(wanted.id, wanted.count - DataWrapperItem::GetItem(wanted.id));
    }
    co_await WaitForBot();
}

// Buys a missing item for the building's next level if it is found only by chance. The bot would search longer.
void Chores::BuyWhatComesByChance(const std::string& id) {
    if (const auto house = MapManager::Instance()->GetBuildingById(id); !house || !house->CanUpgrade()) return;
    const std::vector<CountObject> requirements = DataWrapperBuilding::GetNextBuildingData(id)->requirements;
    for (std::size_t row = 0; row < requirements.size(); ++row) {
        const CountObject& needed = requirements[row];
        if (Contains(DataWrapperBuilding::GetBuildingState(id)->upgradeCompleted, int(row)) || AutoPlaySteps::IsOwned(needed)) continue;
        if (!AutoPlayReceiveItemQuest::ComesByChance(needed.id) || !ConfigWrapperItem::IsItemCanBuy(needed.id)) continue;
        UpgradeHouseUI::Instance()->Init(id);
        UpgradeHouseUI::Instance()->Elements().at(row)->OnClickUseGem();
        return;
    }
}

// --- Objects on the island ---

Routine Chores::PlaceDecoration(std::string id) {
    const auto decoration = ConfigWrapperDecoration::GetDecorationData(id);
    if (DataWrapperInfo::Level() < decoration->unlockLevel) co_return;
    const bool isStored = DataWrapperStorage::GetObjectInStorage(id)->count > 0;
    if (!isStored) co_await Fetch(decoration->cost);
    if (!isStored && !AutoPlaySteps::IsOwned(decoration->cost)) co_return;

    constexpr int taps = 3;  // menu, card, confirmation
    for (int tap = 0; tap < taps; ++tap) {
        AutoPlaySteps::PlaceFromMenu(id, isStored ? BuildMenu::DecorStorage : BuildMenu::BuyDecor);
        co_await AMoment();
    }
}

Routine Chores::SpinWheel() {
    if (const auto stand = Scenes::FindFirst<PirateWheelBuilding>()) stand->OnClick();
    co_await AMoment();
    if (!PirateWheel::IsShowing()) co_return;
    if (DataWrapperInfo::CurrentMap().wheelState.freeSpinToday) PirateWheel::Instance()->OnClickTurnWheelFree();
    else PirateWheel::Instance()->OnClickTurnWheelGem();
    co_await Until([] { return !PirateWheel::IsShowing(); });
}

// Fills the first order whose items the player owns, or pays the first one with gems.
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

// Uses the booster on the first recipe of the workshop.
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

// Claims a completed step of Grayson's list, or works on the first open one.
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
    co_await Until([] { return !DecorQuestPanel::IsShowing(); });  // the progress bar fills while the panel is open
    co_await WaitForBot();
    if (open) co_await Do(open->first, open->second);
}
