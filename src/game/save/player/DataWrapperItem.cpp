#include "game/save/player/DataWrapperItem.h"

#include "game/catalog/island/ConfigWrapperBuilding.h"
#include "game/catalog/island/ConfigWrapperDecoration.h"
#include "game/catalog/items/ConfigWrapperItem.h"
#include "game/core/Constants.h"
#include "game/core/Contains.h"
#include "game/core/MessageManager.h"
#include "game/core/OnlineServices.h"
#include "game/core/Utils.h"
#include "game/save/DataController.h"
#include "game/save/TimeManager.h"
#include "game/save/island/DataWrapperBuilding.h"
#include "game/save/offers/PlayerClassifyController.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/player/DataWrapperStorage.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "runtime/base/Preferences.h"
#include "runtime/base/Random.h"

namespace {
using namespace Constants::ID;

const DataWrapperRegistration<DataWrapperItem> itemRegistration(WrapperOrder::Items);

constexpr int maxAmount = 999'999;

struct ItemIndex {
    std::unordered_map<std::string, std::shared_ptr<CountObject>> inventory;  // shares the records of the saved list
    int inventoryCount = 0;
};
PerRun<ItemIndex> itemIndex;

// Returns the player's record of an item. If there is none, adds one with 0 to the saved list.
CountObject& Entry(std::string_view id) {
    std::shared_ptr<CountObject>& entry = itemIndex->inventory[std::string(id)];
    if (!entry) {
        entry = std::make_shared<CountObject>(id, 0);
        DataController::Data().inventory.push_back(entry);
    }
    return *entry;
}

// Returns the actual difference, which may be smaller because of the limits.
int Change(std::string_view id, std::int64_t difference) {
    int& count = Entry(id).count;
    const int before = count;
    count = int(std::clamp<std::int64_t>(before + difference, 0, maxAmount));
    return count - before;
}

void Announce(QenMessageType type, AchievementType achievement, std::string_view id, int amount) {
    DataWrapperQuest::GetAchievement(achievement, id)->count += amount;
    if (type == QenMessageType::OnReceiveItem) DataWrapperItem::IncreaseCollection(id, amount);
    MessageManager::SendMessage({type, id, amount});
    MessageManager::SendMessage({QenMessageType::OnDataChange});
}

// Reports to the backend that the player is running out of energy, at most twice a day. The backend may answer with a mail.
void ReportLowEnergy() {
    constexpr std::int64_t pause = 901;
    if (DataWrapperItem::Energy() > 10 || DataWrapperInfo::Level() < 5 || PlayerClassifyController::GetPlayerClassifyLevel() > 4) return;
    const std::int64_t now = TimeManager::UnixTimeNow();
    const auto date = Utils::DateOf(now);
    const auto dayOfYear = (std::chrono::sys_days(date) - std::chrono::sys_days(date.year() / std::chrono::January / 1)).count() + 1;
    if (Preferences::GetInt("vyr_out_of_energy_date") != dayOfYear) {
        Preferences::SetInt("vyr_out_of_energy_count", 0);
        Preferences::SetInt("vyr_out_of_energy_date", dayOfYear);
    }
    const std::int64_t count = Preferences::GetInt("vyr_out_of_energy_count");
    if (TimeManager::SecondsSince("vyr_out_of_energy") < pause || count > 1) return;
    Preferences::SetInt("vyr_out_of_energy", now);
    Preferences::SetInt("vyr_out_of_energy_count", count + 1);
    Service<OnlineServices>::Get().ActivatedTriggerPoint("out_of_energy");
}

void RestartRegenerationWhenFull() {
    if (DataWrapperItem::Energy() < DataWrapperInfo::MaxEnergy()) return;
    DataController::Data().energyAddTimeStamp = TimeManager::UnixTimeNow();
    DataWrapperInfo::EnergyCoolDown() = Constants::Value::ENERGY_REFILL_TIME;
}

void SetAmount(std::string_view id, int value) {
    const int held = DataWrapperItem::GetItem(id);
    if (held < value) DataWrapperItem::AddItem(id, value - held);
    else DataWrapperItem::RemoveItem(id, held - value);
}
}

void DataWrapperItem::Initialize(GameData& gameData) {
    itemIndex->inventory.clear();
    for (const auto& record : gameData.inventory) {
        CountObject& entry = *itemIndex->inventory.try_emplace(record->id, record).first->second;
        entry.count = std::max(entry.count, record->count);
    }
    itemIndex->inventoryCount = GetInventoryQuantity();
}

int DataWrapperItem::GetItem(std::string_view id) { return id.empty() ? 0 : Entry(id).count; }

// AddItem and RemoveItem copy the id, because it may point into a record that a listener removes.
void DataWrapperItem::AddItem(std::string_view item, int amount) {
    if (item.empty()) return;
    const std::string id(item);
    amount = std::min(amount, maxAmount);  // limits the loop below, as food is stored one entry per unit
    if (ConfigWrapperDecoration::IsStorageObject(id)) return DataWrapperStorage::AddObjectToStorage(id, amount);
    Change(id, amount);
    if (ConfigWrapperItem::IsFood(id)) {
        for (int i = 0; i < amount; ++i) AddFood(id);
    } else if (UsesInventorySpace(id)) {
        itemIndex->inventoryCount += amount;
    }
    Announce(QenMessageType::OnReceiveItem, AchievementType::ReceiveItem, id, amount);
}

void DataWrapperItem::RemoveItem(std::string_view item, int amount) {
    if (item.empty()) return;
    const std::string id(item);
    amount = std::clamp(amount, 0, maxAmount);  // a negative price in the remote configuration must not pay the player
    if (ConfigWrapperDecoration::IsStorageObject(id)) return DataWrapperStorage::RemoveObjectFromStorage(id, amount);
    const int taken = -Change(id, -std::int64_t(amount));
    if (ConfigWrapperItem::IsFood(id)) {
        for (int i = 0; i < amount && FoodCount() > 0; ++i) ConsumeFood(id);
    } else if (UsesInventorySpace(id)) {
        itemIndex->inventoryCount -= taken;
    }
    Announce(QenMessageType::OnConsumeItem, AchievementType::ConsumeItem, id, amount);
    if (id == ENERGY_ID) ReportLowEnergy();
}

void DataWrapperItem::SetItem(std::string_view id, int amount) {
    if (ConfigWrapperDecoration::IsStorageObject(id)) {
        DataWrapperStorage::GetObjectInStorage(id)->count = amount;
        return;
    }
    const int difference = Change(id, std::int64_t(amount) - Entry(id).count);
    if (UsesInventorySpace(id)) itemIndex->inventoryCount += difference;
    if (!ConfigWrapperItem::IsFood(id)) return;
    for (int i = 0; i < difference; ++i) AddFood(id);
    for (int i = 0; i > difference; --i) ConsumeFood(id);
}

int DataWrapperItem::Energy() { return GetItem(ENERGY_ID); }
int DataWrapperItem::Gem() { return GetItem(GEM_ID); }
int DataWrapperItem::Coin() { return GetItem(COIN_ID); }
void DataWrapperItem::SetGem(int value) { SetAmount(GEM_ID, value); }
void DataWrapperItem::SetCoin(int value) { SetAmount(COIN_ID, value); }

void DataWrapperItem::SetEnergy(int value) {
    RestartRegenerationWhenFull();
    const bool grows = Energy() < value;
    SetAmount(ENERGY_ID, value);
    if (grows) RestartRegenerationWhenFull();
}

bool DataWrapperItem::UsesInventorySpace(std::string_view id) {
    if (id.starts_with("m_")) {
        const auto material = ConfigWrapperItem::GetMaterialData(id);
        return material && material->mapId <= 1;
    }
    if (id.starts_with("t_")) {
        const auto tool = ConfigWrapperItem::GetToolData(id);
        return tool && tool->mapId <= 1 && !ConfigWrapperItem::IsFood(id);
    }
    return false;
}

int DataWrapperItem::InventoryCount() { return itemIndex->inventoryCount; }

int DataWrapperItem::GetInventoryQuantity() {
    int quantity = 0;
    for (const auto& [id, record] : itemIndex->inventory)
        if (UsesInventorySpace(id)) quantity += record->count;
    return quantity;
}

int DataWrapperItem::FoodCount() { return int(GetAllFoodInInventory().size()); }
std::vector<std::string>& DataWrapperItem::GetAllFoodInInventory() { return DataController::Data().foods; }
void DataWrapperItem::AddFood(std::string_view foodId) { GetAllFoodInInventory().emplace_back(foodId); }

void DataWrapperItem::ConsumeFood(std::string_view foodId) {
    std::vector<std::string>& foods = GetAllFoodInInventory();
    const auto found = std::find(foods.begin(), foods.end(), foodId);
    if (found != foods.end()) foods.erase(found);
}

RecordList<CountObject>& DataWrapperItem::GetColectionData() { return DataController::Data().collection; }

void DataWrapperItem::IncreaseCollection(std::string_view id, int amount) {
    static constexpr std::array<std::string_view, 6> crops{"m_10", "m_11", "m_12", "m_13", "m_14", "m_15"};
    enum { Material, Crop, Tool };
    if (id.starts_with('t')) GetColectionData()[Tool]->count += amount;
    else if (id.starts_with('m')) GetColectionData()[Contains(crops, id) ? Crop : Material]->count += amount;
}

std::vector<CountObject> DataWrapperItem::FormatBoxTool(int totalGem) {
    constexpr int mostTools = 5;
    std::vector<Found<ToolData>> candidates;
    for (const auto& tool : ConfigWrapperItem::GetAllToolData()) {
        if (tool->mapId > 1 || tool->id == SALVAGE_BOX_ID) continue;
        const std::string building = ConfigWrapperItem::GetCraftSource(tool->id);
        if (!building.starts_with("b_")) continue;
        const int level = DataWrapperBuilding::GetBuildingStateInMap1(building)->level;
        if (level < 1) continue;
        if (Contains(ConfigWrapperBuilding::GetBuildingData(building, level)->canCraft, tool->id)) candidates.push_back(tool);
    }

    std::vector<CountObject> box;
    float value = 0;
    for (int i = 0; i < mostTools && !candidates.empty(); ++i) {
        const Found<ToolData> tool = Random::Pick(candidates);
        const auto known = std::find_if(box.begin(), box.end(), [&](const CountObject& entry) { return entry.id == tool->id; });
        if (known != box.end()) ++known->count;
        else box.emplace_back(tool->id, 1);
        value += tool->gemPerOne;
        if (value >= float(totalGem)) break;
    }
    return box;
}

void DataWrapperItem::ClearInventory() {
    for (const auto& record : DataController::Data().inventory) record->count = 0;
    GetAllFoodInInventory().clear();
    itemIndex->inventoryCount = 0;
    MessageManager::SendMessage({QenMessageType::OnDataChange});
}
