#include "debug/bot/tasks/AutoPlayBuildingQuest.h"

#include "debug/bot/AutoPlayFindPathToObject.h"
#include "debug/bot/AutoPlaySteps.h"
#include "debug/bot/AutoPlayUtils.h"
#include "debug/bot/tasks/AutoPlayReceiveItemQuest.h"
#include "game/catalog/island/ConfigWrapperBridge.h"
#include "game/catalog/items/ConfigWrapperItem.h"
#include "game/core/Constants.h"
#include "game/farm/animals/Animal.h"
#include "game/island/MapManager.h"
#include "game/objects/bridges/Bridge.h"
#include "game/objects/bridges/UpgradeBridgeUI.h"
#include "game/objects/buildings/BuildingObject.h"
#include "game/objects/upgrade/RequirementRow.h"
#include "game/objects/upgrade/UpgradeHouseUI.h"
#include "game/save/island/DataWrapperBuilding.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "game/shell/BuildMenu.h"
#include "runtime/base/Strings.h"

REGISTER(AutoPlayBuildingQuest)

namespace {
// True for items made at home while on another island, and for items from chests if no chest is left to open.
bool CanOnlyBeBought(const std::string& itemId) {
    if (!DataWrapperInfo::IsAtHome() && ConfigWrapperItem::GetMapSpecific(itemId) == Constants::HOME_ISLAND) return true;
    return ConfigWrapperItem::IsItemCanBuy(itemId) && AutoPlayReceiveItemQuest::IsOutOfLuckFor(itemId);
}

void PayFirstOpenRow(const std::vector<Handle<RequirementRow>>& rows, bool mayBuy) {
    const auto open = std::ranges::find_if(rows, [](const auto& row) { return row->IsActive() && !row->IsCompleted(); });
    if (open == rows.end()) return;
    RequirementRow& row = **open;
    if (row.HasEnoughItem()) row.OnClickUse();
    else if (mayBuy && CanOnlyBeBought(row.ID())) row.OnClickUseGem();
    else AutoPlaySteps::Receive(row.ID(), row.Requirement());
}
}

void AutoPlayBuildingQuest::Work() {
    const std::string id = Requirement().id;
    if (id.starts_with("b_")) BuildHouse(id);
    else if (id.starts_with("br")) BuildBridge(id);
    else if (id.starts_with("a_")) PlaceAnimal(id);
}

void AutoPlayBuildingQuest::BuildHouse(const std::string& id) {
    const Handle<BuildingObject> house = MapManager::Instance()->GetBuildingById(id);
    if (!house || id == Constants::ID::FARM_ID) return AutoPlaySteps::PlaceFromMenu(id, BuildMenu::Building);
    if (house->Level() >= Requirement().count) return;  // the quest is updated a moment later

    if (house->NeedPathExist() && !AutoPlaySteps::Lead().CanMoveTo(*house)) Machine().GetState<AutoPlayFindPathToObject>().Activate(house);
    else Raise(*house);
}

void AutoPlayBuildingQuest::Raise(BuildingObject& house) {
    if (AutoPlaySteps::IsOpen<UpgradeHouseUI>()) return PayFirstOpenRow(UpgradeHouseUI::Instance()->Elements(), true);

    const auto next = DataWrapperBuilding::GetNextBuildingData(house.ID());
    if (!AutoPlayUtils::IsUnlocked(*next))
        return Postpone(Format(DataWrapperQuest::IsQuestCompleted(next->unlockQuest)
                                   ? "Chua du level de nang cap nha {0} len level {1}"
                                   : "Chua hoan thanh quest de nang cap nha {0} len level {1}",
                               {house.ID(), std::to_string(Requirement().count)}));
    AutoPlaySteps::LookAt(house.Object());
    UpgradeHouseUI::Instance()->Init(house.ID());
}

void AutoPlayBuildingQuest::BuildBridge(const std::string& id) {
    const Handle<Bridge> bridge = MapManager::Instance()->Registry().GetById<Bridge>(id);
    if (!bridge) return AutoPlaySteps::Say("Khong co cau voi id " + id);
    if (bridge->IsUnlocked() || !AutoPlaySteps::ReachOrClearWayTo(AutoPlaySteps::StartCellOf(*bridge))) return;
    if (AutoPlaySteps::IsOpen<UpgradeBridgeUI>()) return PayFirstOpenRow(UpgradeBridgeUI::Instance()->Elements(), false);

    const auto data = ConfigWrapperBridge::GetBridgeData(id);
    if (!AutoPlayUtils::IsUnlocked(*data))
        return Postpone((DataWrapperQuest::IsQuestCompleted(data->unlockQuest) ? "Chua du level de mo khoa cau "
                                                                               : "Chua hoan thanh quest de mo khoa cau ") +
                        id);
    AutoPlaySteps::LookAt(bridge->Object());
    UpgradeBridgeUI::Instance()->Init(id);
}

void AutoPlayBuildingQuest::PlaceAnimal(const std::string& id) {
    if (std::ssize(MapManager::Instance()->Registry().GetAllById<Animal>(id)) < Requirement().count)
        AutoPlaySteps::PlaceFromMenu(id, BuildMenu::Animal);
}

void AutoPlayBuildingQuest::Postpone(const std::string& why) {
    AutoPlaySteps::Say(why);
    Machine().SkipQuest();
}
