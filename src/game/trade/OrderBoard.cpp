/*
 * Fills, repairs and renews the saved orders of one board. The object holds only the board's id
 * and looks up the saved state on each use, so its const methods still change the save.
 */
#include "game/trade/OrderBoard.h"

#include "game/catalog/items/ConfigWrapperOrder.h"
#include "game/save/DataController.h"
#include "game/save/PlayerPrefController.h"
#include "game/save/TimeManager.h"
#include "game/save/player/DataWrapperItem.h"

Found<OrderSourceData> OrderBoard::Data() const { return ConfigWrapperOrder::GetOrderSourceData(id); }

std::int64_t OrderBoard::SecondsLeft() const {
    const auto state = State();
    if (!state) return 0;
    // The cooldown is in minutes: 120 gives 7200 seconds, so 6200 are left 1000 seconds after the
    // start.
    const std::int64_t end = TimeManager::ClampToNow(state->initTimeStamp) + std::int64_t(Data()->cooldownRefreshAll) * 60;
    return std::max<std::int64_t>(0, end - TimeManager::UnixTimeNow());
}

bool OrderBoard::HasComplete() const {
    // Also covers a board without saved state, so State() can be used below.
    if (SecondsLeft() == 0) return false;
    const auto data = Data();
    // Relies on the last reward needing the most points.
    return !data->orderRewards.empty() && State()->point >= data->orderRewards.back().point;
}

void OrderBoard::Prepare() const {
    // Comes first because it may remove every order; the next check then sees an empty board and
    // fills it.
    if (State()) ReplaceUnknown();
    if (const auto state = State(); state && !state->orders.empty()) return;
    if (PlayerPrefController::IsFirstOrderSources.Get() != "true") return Renew();
    DataWrapperOrder::RenewOrderSourceFirstTime(id);
    State()->point = 0;
    DataController::SaveData(true);
}

void OrderBoard::ReplaceUnknown() const {
    const auto isUnknown = [this](const auto& order) { return !order->isCompleted && !ConfigWrapperOrder::GetOrderData(id, order->id); };
    RecordList<OrderState>& orders = State()->orders;
    for (const auto& order : orders) {
        if (!isUnknown(order)) continue;
        DataWrapperOrder::ResetOrder(id, order->index);
        order->timeStampRefresh = 0;  // no waiting time, because the player has not dismissed it
    }
    // Closes gaps: after the middle of three orders is removed, indices 0 and 2 become 0 and 1.
    if (std::erase_if(orders, isUnknown) > 0) Renumber();  // the catalogue has no replacement
}

void OrderBoard::Renew() const {
    DataWrapperOrder::RenewOrderSource(id, false);
    State()->point = 0;
    DataController::SaveData(true);
}

void OrderBoard::Renumber() const {
    int index = 0;
    for (const auto& order : State()->orders) order->index = index++;
}

bool OrderBoard::CanBeFilled(const OrderState& order) { return DataWrapperItem::GetItem(order.requirement.id) >= order.requirement.count; }
