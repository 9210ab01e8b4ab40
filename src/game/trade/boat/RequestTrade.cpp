#include "game/trade/boat/RequestTrade.h"

#include "game/core/Constants.h"
#include "game/core/MessageManager.h"
#include "game/core/Utils.h"
#include "game/save/GameUtils.h"
#include "game/save/PlayerPrefController.h"
#include "game/save/TimeManager.h"

REGISTER(RequestTrade)

void RequestTrade::Init(const Record<OrderState>& order, const std::string& sourceId) {
    OrderRequest::Init(order, sourceId);
    StopAllRoutines();
    const bool isLocked = LockSecondsLeft() > 0;
    activePanel->SetActive(!isLocked);
    refreshPanel->SetActive(isLocked);
    btnRefresh->SetActive(PlayerPrefController::IsFirstOrderSources.Get() == "false");
    if (isLocked) StartRoutine(CountDownReset());
    else orderState->timeStampRefresh = 0;
}

std::int64_t RequestTrade::LockSecondsLeft() const {
    return TimeManager::BringBackToNow(orderState->timeStampRefresh) + Constants::Value::ORDER_RESET_TIME - TimeManager::UnixTimeNow();
}

Routine RequestTrade::CountDownReset() {
    while (LockSecondsLeft() > 0) {
        textTimeRefresh->SetText(GameUtils::GetTranslateText("Refresh later") + "\n<color=#00B600>" +
                                 Utils::FormatTimeSecond(LockSecondsLeft()) + "</color>");
        co_await RealSeconds(1);
    }
    Init(orderState, orderSourceId);
    MessageManager::SendMessage({QenMessageType::OnDataChange});
}

void RequestTrade::DelayAfterCompleteTrade() { gemLockedUntil = Clock::RealSeconds() + 0.5; }

bool RequestTrade::CanClickUseGem() const { return Clock::RealSeconds() >= gemLockedUntil; }

void RequestTrade::OnClickUseGem() {
    if (CanClickUseGem()) OrderRequest::OnClickUseGem();
}

void RequestTrade::View() {
    if (activePanel->IsActive() && onClick) onClick(IdItem(), Object());
}

// A waiting order takes the place; when none is left, the others move up.
void RequestTrade::MoveNewIncompleteOrderToIndex(int index) {
    constexpr int lastShown = 3;
    RecordList<OrderState>& orders = DataWrapperOrder::GetAllOrdersOfSource(orderSourceId);
    const auto filled = orders.begin() + index;
    const auto waiting = std::ranges::find_if(orders, [](const auto& order) { return !order->isCompleted && order->index > lastShown; });
    if (waiting != orders.end()) std::iter_swap(filled, waiting);
    else std::rotate(filled, filled + 1, orders.end());
    Board().Renumber();
}
