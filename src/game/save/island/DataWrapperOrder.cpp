#include "game/save/island/DataWrapperOrder.h"

#include "game/catalog/island/ConfigWrapperBuilding.h"
#include "game/catalog/items/ConfigWrapperItem.h"
#include "game/catalog/items/ConfigWrapperOrder.h"
#include "game/core/Contains.h"
#include "game/save/PlayerPrefController.h"
#include "game/save/TimeManager.h"
#include "game/save/island/DataWrapperBuilding.h"
#include "game/save/player/DataWrapperInfo.h"
#include "runtime/base/Random.h"

namespace {
constexpr int firstTimeLevel = 100;

using Orders = std::vector<Found<OrderData>>;

bool IsItemUnlocked(const OrderData& order) {
    const std::string& id = order.requirement.id;
    const bool hasLevel = id.starts_with("t_") || id.starts_with("m_") || id.starts_with("s_");
    return !hasLevel || DataWrapperInfo::Level() >= ConfigWrapperItem::GetItemUnlockLevel(id);
}

bool CanBeMade(const OrderData& order) {
    const std::string& id = order.requirement.id;
    if (!id.starts_with("t_")) return true;
    const std::string building = ConfigWrapperItem::GetCraftSource(id);
    const auto data = ConfigWrapperBuilding::GetBuildingData(building, DataWrapperBuilding::GetBuildingLevel(building));
    return data && Contains(data->canCraft, id);
}

bool IsOnBoard(const OrderSourceState& board, std::string_view orderId) { return bool(FindById(board.orders, orderId)); }

OrderSourceState& PrepareBoard(std::string_view sourceId) {
    Record<OrderSourceState> board = DataWrapperOrder::GetOrderSource(sourceId);
    if (!board) {
        board = DataWrapperInfo::CurrentMap().orderSources.emplace_back(std::make_shared<OrderSourceState>());
        board->sourceId = sourceId;
    }
    board->initTimeStamp = TimeManager::UnixTimeNow();
    board->claimed.clear();
    board->orders.clear();
    return *board;
}

void Put(OrderSourceState& board, const OrderData& order) {
    board.orders.push_back(std::make_shared<OrderState>(order.id, order.requirement));
}

void Renumber(OrderSourceState& board) {
    int index = 0;
    for (const auto& order : board.orders) order->index = index++;
}

// Draws `count` orders of one level. Avoids items that easier orders ask for if enough other orders remain.
void DrawLevel(OrderSourceState& board, const Orders& unlocked, int level, int count, std::set<std::string>& usedItems) {
    Orders pool = unlocked;
    std::erase_if(pool, [&](const auto& order) { return order->level != level || IsOnBoard(board, order->id); });
    Orders distinct = pool;
    std::erase_if(distinct, [&](const auto& order) { return usedItems.contains(order->requirement.id); });
    if (int(distinct.size()) >= count) pool = std::move(distinct);
    for (; count > 0 && !pool.empty(); --count) {
        const Found<OrderData> order = Random::Pick(pool);
        Put(board, *order);
        usedItems.insert(order->requirement.id);
        std::erase_if(pool, [&](const auto& other) { return other->id == order->id; });
    }
}
}

Record<OrderSourceState> DataWrapperOrder::GetOrderSource(std::string_view sourceId) {
    return FindRecord(DataWrapperInfo::CurrentMap().orderSources,
                      [&](const OrderSourceState& board) { return board.sourceId == sourceId; });
}

RecordList<OrderState>& DataWrapperOrder::GetAllOrdersOfSource(std::string_view sourceId) { return GetOrderSource(sourceId)->orders; }

Record<OrderState> DataWrapperOrder::GetOrder(std::string_view sourceId, int orderIndex) {
    const auto board = GetOrderSource(sourceId);
    return board ? FindRecord(board->orders, [&](const OrderState& order) { return order.index == orderIndex; }) : nullptr;
}

Orders DataWrapperOrder::GetUnlockOrders(std::string_view sourceId) {
    Orders orders = GetUnlockOrdersFirstTime(sourceId);
    std::erase_if(orders, [](const auto& order) { return !CanBeMade(*order); });
    return orders;
}

Orders DataWrapperOrder::GetUnlockOrdersFirstTime(std::string_view sourceId) {
    Orders orders = ConfigWrapperOrder::GetAllOrderData(sourceId);
    std::erase_if(orders, [](const auto& order) { return !IsItemUnlocked(*order); });
    return orders;
}

void DataWrapperOrder::RenewOrderSource(std::string_view sourceId, bool shuffle) {
    OrderSourceState& board = PrepareBoard(sourceId);
    const Orders unlocked = GetUnlockOrders(sourceId);
    std::set<std::string> usedItems;
    int level = 0;
    for (const int count : ConfigWrapperOrder::GetOrderSourceData(sourceId)->orderByLevel)
        DrawLevel(board, unlocked, ++level, count, usedItems);
    if (shuffle) Random::Shuffle(board.orders);  // otherwise they stay sorted from the easiest to the hardest
    Renumber(board);
    PlayerPrefController::IsFirstOrderSources = "false";
}

void DataWrapperOrder::RenewOrderSourceFirstTime(std::string_view sourceId) {
    OrderSourceState& board = PrepareBoard(sourceId);
    for (const auto& order : GetUnlockOrdersFirstTime(sourceId))
        if (order->level == firstTimeLevel) Put(board, *order);
    Renumber(board);
}

void DataWrapperOrder::ResetOrder(std::string_view sourceId, int orderIndex) {
    const auto board = GetOrderSource(sourceId);
    const auto order = GetOrder(sourceId, orderIndex);
    const auto known = ConfigWrapperOrder::GetOrderData(sourceId, order->id);
    Orders pool = GetUnlockOrders(sourceId);
    std::erase_if(pool, [&](const auto& other) { return (known && other->level != known->level) || IsOnBoard(*board, other->id); });
    if (pool.empty()) return;
    const Found<OrderData> picked = Random::Pick(pool);
    order->timeStampRefresh = TimeManager::UnixTimeNow();
    order->requirement = picked->requirement;
    order->id = picked->id;
    order->isCompleted = false;
}

void DataWrapperOrder::CompleteOrder(std::string_view sourceId, int orderIndex) {
    const auto order = GetOrder(sourceId, orderIndex);
    const int point = ConfigWrapperOrder::GetOrderData(sourceId, order->id)->point;
    order->isCompleted = true;
    GetOrderSource(sourceId)->point += point;
}

int DataWrapperOrder::GetTotalPointOfSource(std::string_view sourceId) {
    const auto board = GetOrderSource(sourceId);
    if (!board) return 0;
    int total = 0;
    for (const auto& order : board->orders)
        if (order->isCompleted) total += ConfigWrapperOrder::GetOrderData(sourceId, order->id)->point;
    return total;
}
