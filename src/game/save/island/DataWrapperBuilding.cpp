/*
 * Finds or creates building records and derives the player's limits from their levels. Energy and
 * food come from the current island, but storage comes from island 1 wherever the player is. The
 * limits are stored values, so the matching Calculate method has to run after a level changes.
 */
#include "game/save/island/DataWrapperBuilding.h"

#include "game/catalog/island/ConfigWrapperBuilding.h"
#include "game/core/Constants.h"
#include "game/core/MessageManager.h"
#include "game/save/DataController.h"
#include "game/save/island/DataWrapperMap.h"
#include "game/save/player/DataWrapperInfo.h"

namespace {
const DataWrapperRegistration<DataWrapperBuilding> buildingRegistration(WrapperOrder::Buildings);

constexpr int roomOfFirstPurchase = 100;
constexpr int inventoryThatMayShrink = 5000;  // a higher limit was set by a tester, and is lowered again

Record<BuildingState> BuildingOn(MapState& map, std::string_view id) {
    if (const auto building = FindById(map.buildingStates, id)) return building;
    // Even a mere query adds a record to the island, so callers get one for any id.
    return map.buildingStates.emplace_back(std::make_shared<BuildingState>(id));
}
}

void DataWrapperBuilding::Initialize(GameData&) {
    // Must come before CalculateMaxInventory, which otherwise keeps the larger of the old and new
    // limits.
    DataWrapperInfo::MaxInventory() = DataWrapperInfo::smallestInventory;  // the storehouse of a replaced record may have been larger
    CalculateMaxEnergy();
    CalculateMaxFood();
    CalculateMaxInventory();
    MessageManager::AddSubscriber(QenMessageType::OnBuyIAP, this);
}

// The purchase flag has to be set before the message is sent, or its extra room is not counted
// yet.
void DataWrapperBuilding::HandleMessage(const Message&) { CalculateMaxInventory(); }

Record<BuildingState> DataWrapperBuilding::GetBuildingState(std::string_view id) { return BuildingOn(DataWrapperInfo::CurrentMap(), id); }
Record<BuildingState> DataWrapperBuilding::GetBuildingStateInMap1(std::string_view id) {
    return BuildingOn(*DataWrapperMap::GetMapById(1), id);
}
int DataWrapperBuilding::GetBuildingLevel(std::string_view id) { return GetBuildingState(id)->level; }

Record<BuildingState> DataWrapperBuilding::CreateBuilding(std::string_view id, Vector2Int position) {
    const auto building = GetBuildingState(id);
    building->position = position;
    // Also resets a building that already has a record. From level 0, GetNextBuildingData asks for
    // level 1.
    building->level = 0;
    return building;
}

void DataWrapperBuilding::UpdateBuildingPosition(std::string_view id, Vector2Int position) { GetBuildingState(id)->position = position; }

// For levels above the highest, the catalogue returns the data of the highest.
Found<BuildingData> DataWrapperBuilding::GetCurrentBuildingData(std::string_view id) {
    return ConfigWrapperBuilding::GetBuildingData(id, GetBuildingLevel(id));
}
Found<BuildingData> DataWrapperBuilding::GetNextBuildingData(std::string_view id) {
    return ConfigWrapperBuilding::GetBuildingData(id, GetBuildingLevel(id) + 1);
}

void DataWrapperBuilding::CalculateMaxEnergy() {
    int energy = 0;
    for (const std::string& id : ConfigWrapperBuilding::GetEnergyBuilding())
        if (GetBuildingLevel(id) >= 1) energy += GetCurrentBuildingData(id)->baseEnergy;
    DataWrapperInfo::MaxEnergy() = energy;
}

// There is no level check as for energy and storage: the table's catalogue data counts even before
// it is built.
void DataWrapperBuilding::CalculateMaxFood() { DataWrapperInfo::MaxFood() = GetCurrentBuildingData(Constants::ID::TABLE_ID)->maxFood; }

void DataWrapperBuilding::CalculateMaxInventory() {
    int room = DataController::Data().hasFirstIAPBoost ? roomOfFirstPurchase : 0;
    for (const std::string& id : ConfigWrapperBuilding::GetStorageBuilding())
        if (const int level = GetBuildingStateInMap1(id)->level; level >= 1)
            room += ConfigWrapperBuilding::GetBuildingData(id, level)->storage;
    int& current = DataWrapperInfo::MaxInventory();
    // Normally the limit only grows: with 300 stored, a room of 250 leaves 300 and a room of 350
    // gives 350. A stored 6000 is above the threshold and is replaced by the room, even though
    // that is smaller.
    current = current > inventoryThatMayShrink ? room : std::max(current, room);
}
