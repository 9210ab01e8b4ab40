#include "game/crafting/Crafts.h"

#include "game/catalog/events/ConfigWrapperMiniEvent.h"
#include "game/catalog/items/ConfigWrapperItem.h"
#include "game/core/Constants.h"
#include "game/core/MessageManager.h"
#include "game/crafting/lighthouse/LighthouseCraftingUI.h"
#include "game/island/CameraController.h"
#include "game/island/MapManager.h"
#include "game/objects/buildings/BuildingObject.h"
#include "game/rewards/ItemProp.h"
#include "game/save/DataController.h"
#include "game/save/GameUtils.h"
#include "game/save/TimeManager.h"
#include "game/save/island/DataWrapperBuilding.h"
#include "game/save/island/DataWrapperTool.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/player/DataWrapperItem.h"
#include "game/shell/popups/Notify.h"

std::int64_t Crafts::TimeLeft(const CraftState& craft) {
    return std::max<std::int64_t>(DataWrapperTool::GetFinishTime(craft) - TimeManager::UnixTimeNow(), 0);
}

bool Crafts::HasStarted(const CraftState& craft) { return TimeManager::UnixTimeNow() >= craft.timeStampCreate; }

std::vector<QueuedCraft> Crafts::SortedQueue(std::string_view buildingId) {
    DataWrapperTool::SortCraftItemByBuildingId(buildingId);
    const auto queue = DataWrapperTool::GetCraftingItemsByBuildingId(buildingId);
    return {queue.begin(), queue.end()};
}

std::int64_t Crafts::TimeLeftOfFirst(std::string_view buildingId) {
    const auto queue = SortedQueue(buildingId);
    if (queue.empty()) return 0;
    return std::min(TimeLeft(*queue.front()), std::int64_t(ConfigWrapperItem::GetCraftableItem(queue.front()->id)->craftTime) * 60);
}

std::int64_t Crafts::SecondsSaved(std::string_view miniEvent, const CraftableItem& recipe) {
    const float minutes = float(recipe.craftTime), rate = ConfigWrapperMiniEvent::GetMiniEventConfig(miniEvent)->rate;
    return std::int64_t(std::floor((minutes - rate * minutes) * 60));
}

void Crafts::ShortenBy(std::string_view miniEvent, CraftState& craft) {
    if (const auto recipe = ConfigWrapperItem::GetCraftableItem(craft.id)) craft.timeStampCreate -= SecondsSaved(miniEvent, *recipe);
}

void Crafts::ReduceTime(std::string_view buildingId, std::int64_t seconds) {
    const std::int64_t saved = std::min(seconds, TimeLeftOfFirst(buildingId));
    for (const QueuedCraft& craft : SortedQueue(buildingId)) craft->timeStampCreate -= saved;
    DataController::SaveData(true);
    AnnounceChange();
}

int Crafts::Quantity(std::string_view id) {
    const int plain = ConfigWrapperItem::GetCraftableItem(id)->harvestQuantity;
    const auto building = DataWrapperBuilding::GetCurrentBuildingData(ConfigWrapperItem::GetCraftSource(id));
    return building ? int(std::floor(float(building->craftRate * plain) / 100.0f)) : plain;
}

bool Crafts::HasRoomFor(std::string_view id) {
    // Dishes of later islands are collected even if the dining table is full, because it is at home.
    if (ConfigWrapperItem::IsFood(id) && ConfigWrapperItem::GetToolData(id)->mapId <= Constants::HOME_ISLAND)
        return DataWrapperItem::FoodCount() + Quantity(id) <= DataWrapperInfo::MaxFood();
    return !DataWrapperItem::UsesInventorySpace(id) || DataWrapperItem::InventoryCount() + Quantity(id) <= DataWrapperInfo::MaxInventory();
}

void Crafts::ShowInventoryFull(std::string_view id) {
    const bool isFood = ConfigWrapperItem::IsFood(id);
    Notify::Instance()->Show(GameUtils::GetTranslateText(isFood ? "Dining table is full" : "Max storage"));
    if (const auto table = MapManager::Instance()->GetBuildingById(Constants::ID::TABLE_ID); table && isFood)
        CameraController::Instance()->MoveTo(&table->Object(), {0, 1, 0}, 1);
}

bool Crafts::Collect(const QueuedCraft& craft, const SceneObject& from) {
    const auto place = ItemProp::OnScreen(from);
    const int quantity = Quantity(craft->id);
    if (!DataWrapperTool::HarvestTool(craft, quantity)) return false;
    ItemProp::Spawn({{craft->id, quantity}}, place, true);
    DataWrapperInfo::AddExp(ConfigWrapperItem::GetCraftableItem(craft->id)->craftExp);
    if (craft->id.starts_with(Constants::SpecialID::TOOL_LIGHTHOUSE))
        LighthouseCraftingUI::IncreasePointOnProgress(craft->id, place.value_or(Vector3()));
    DataController::SaveData(true);
    return true;
}

void Crafts::AnnounceCollected(const QueuedCraft& craft) {
    MessageManager::SendMessage({QenMessageType::OnCollectToolCraft, craft});
    AnnounceChange();
}

void Crafts::AnnounceChange() { MessageManager::SendMessage({QenMessageType::OnAlterCrafting}); }
