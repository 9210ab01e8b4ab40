#include "game/save/island/DataWrapperTool.h"

#include "game/catalog/island/ConfigWrapperBuilding.h"
#include "game/catalog/items/ConfigWrapperItem.h"
#include "game/core/Constants.h"
#include "game/core/Contains.h"
#include "game/core/MessageManager.h"
#include "game/save/TimeManager.h"
#include "game/save/island/DataWrapperBuilding.h"
#include "game/save/island/DataWrapperMap.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/player/DataWrapperItem.h"
#include "game/save/quests/DataWrapperQuest.h"

namespace {
using Craft = std::shared_ptr<CraftState>;

RecordList<CraftState>& Crafts() { return DataWrapperInfo::CurrentMap().toolStates; }

std::int64_t Duration(const CraftState& craft) { return std::int64_t(ConfigWrapperItem::GetCraftableItem(craft.id)->craftTime) * 60; }

std::size_t QueueSize(std::string_view buildingId) { return buildingId == Constants::ID::WORKSHOP_ID ? 4 : 3; }

// Returns false if the craft is no longer in its queue.
bool Remove(const Craft& craft) { return std::erase(Crafts(), craft) > 0; }
void MoveToEnd(const Craft& craft) {
    Remove(craft);
    Crafts().push_back(craft);
}

// Removes gaps from the queue. A craft starts now, or when those before it are finished. If the clock was set back, its start lies later
// than that; the craft and all after it are then moved forward. Finished crafts, which are at the end, are moved along and stay finished.
void CloseGaps(const RecordList<CraftState>& queue) {
    std::int64_t end = TimeManager::UnixTimeNow();
    for (auto craft = queue.begin(); craft != queue.end(); ++craft) {
        const std::int64_t gap = std::max<std::int64_t>(0, (*craft)->timeStampCreate - end);
        std::for_each(craft, queue.end(), [gap](const Craft& later) { later->timeStampCreate -= gap; });
        end = std::max(end, DataWrapperTool::GetFinishTime(**craft));
    }
}

// Returns when everything in the queue is finished, or now if it already is.
std::int64_t EndOfQueue(const RecordList<CraftState>& queue) {
    std::int64_t end = TimeManager::UnixTimeNow();
    for (const Craft& craft : queue) end = std::max(end, DataWrapperTool::GetFinishTime(*craft));
    return end;
}

// Moves the crafts that wait behind `craft` forward by its remaining time, which the building's time reduction has shortened.
void BringForward(const Craft& craft) {
    const RecordList<CraftState> queue = DataWrapperTool::GetCraftingItemsByBuildingId(ConfigWrapperItem::GetCraftSource(craft->id));
    const auto position = std::find(queue.begin(), queue.end(), craft);
    if (position == queue.end()) return;
    const std::int64_t begin = EndOfQueue({queue.begin(), position});
    const std::int64_t seconds = std::clamp<std::int64_t>(DataWrapperTool::GetFinishTime(*craft) - begin, 0, Duration(*craft));
    std::for_each(position + 1, queue.end(), [&](const Craft& waiting) { waiting->timeStampCreate -= seconds; });
}

// Returns the seconds by which the building shortens production. Must be computed in single precision and in this order.
std::int64_t SavedByBuilding(std::string_view buildingId, int craftTime) {
    const auto building = DataWrapperBuilding::GetCurrentBuildingData(buildingId);
    if (!building) return 0;
    return std::int64_t(std::floor(float(building->craftTimeReduceRate) / 100.0f * float(craftTime) * 60.0f));
}
}

std::int64_t DataWrapperTool::GetFinishTime(const CraftState& craft) { return craft.timeStampCreate + Duration(craft); }

RecordList<CraftState> DataWrapperTool::GetCraftingItemsByBuildingId(std::string_view buildingId) {
    RecordList<CraftState> queue;
    for (const Craft& craft : Crafts())
        if (ConfigWrapperItem::GetCraftSource(craft->id) == buildingId) queue.push_back(craft);
    while (queue.size() > QueueSize(buildingId)) {
        const auto surplus = queue.begin() + std::ptrdiff_t(QueueSize(buildingId));
        Remove(*surplus);
        queue.erase(surplus);
    }
    CloseGaps(queue);
    return queue;
}

RecordList<CraftState> DataWrapperTool::GetAllCraftStatesById(std::string_view id) {
    RecordList<CraftState> crafts = Crafts();
    std::erase_if(crafts, [&](const Craft& craft) { return craft->id != id; });
    return crafts;
}

RecordList<CraftState> DataWrapperTool::GetAllCraftingTools() {
    RecordList<CraftState> crafts;
    for (const auto& island : DataWrapperMap::GetAllMaps()) std::ranges::copy(island->toolStates, std::back_inserter(crafts));
    std::erase_if(crafts, [](const Craft& craft) {
        return !ConfigWrapperItem::GetToolData(craft->id) || GetFinishTime(*craft) < TimeManager::UnixTimeNow();
    });
    std::stable_sort(crafts.begin(), crafts.end(), [](const Craft& a, const Craft& b) { return GetFinishTime(*a) < GetFinishTime(*b); });
    return crafts;
}

bool DataWrapperTool::IsQueueFull(std::string_view buildingId) {
    return GetCraftingItemsByBuildingId(buildingId).size() >= QueueSize(buildingId);
}

Record<CraftState> DataWrapperTool::CraftTool(std::string_view id) {
    const auto item = ConfigWrapperItem::GetCraftableItem(id);
    const std::string building = ConfigWrapperItem::GetCraftSource(item->id);
    if (IsQueueFull(building)) return {};

    const auto craft = std::make_shared<CraftState>(id);
    ++DataWrapperQuest::GetAchievement(AchievementType::StartCrafting, id)->count;
    for (const CountObject& requirement : item->requirements) DataWrapperItem::RemoveItem(requirement.id, requirement.count);
    craft->timeStampCreate = EndOfQueue(GetCraftingItemsByBuildingId(building)) - SavedByBuilding(building, item->craftTime);
    Crafts().push_back(craft);
    MessageManager::SendMessage({QenMessageType::OnStartCrafting, id, 1, craft});
    return craft;
}

bool DataWrapperTool::HarvestTool(std::shared_ptr<CraftState> craft, int quantity) {
    if (!Remove(craft)) return false;
    DataWrapperItem::AddItem(craft->id, quantity);
    return true;
}

bool DataWrapperTool::HarvestSalvageTool(std::shared_ptr<CraftState> craft) { return Remove(craft); }

bool DataWrapperTool::ForceCompleteCraft(std::shared_ptr<CraftState> craft) {
    if (!Contains(Crafts(), craft)) return false;
    BringForward(craft);
    craft->timeStampCreate = TimeManager::UnixTimeNow() - Duration(*craft);
    MoveToEnd(craft);
    return true;
}

bool DataWrapperTool::CancelCraftItem(std::shared_ptr<CraftState> craft) {
    BringForward(craft);
    if (!Remove(craft)) return false;
    // SetItem sends no message: these items are not new, and quests would count them again each time.
    for (const auto& [id, count] : ConfigWrapperItem::GetCraftableItem(craft->id)->requirements)
        DataWrapperItem::SetItem(id, DataWrapperItem::GetItem(id) + count);
    return true;
}

void DataWrapperTool::SortCraftItemByBuildingId(std::string_view buildingId) {
    for (const Craft& craft : GetCraftingItemsByBuildingId(buildingId))
        if (GetFinishTime(*craft) <= TimeManager::UnixTimeNow()) MoveToEnd(craft);
}
