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
    const std::int64_t unlockTime = TimeManager::ClampToNow(orderState->timeStampRefresh) + Constants::Value::ORDER_RESET_TIME;
    const bool isLocked = unlockTime > TimeManager::UnixTimeNow();
    activePanel->SetActive(!isLocked);
    refreshPanel->SetActive(isLocked);
    btnRefresh->SetActive(PlayerPrefController::IsFirstOrderSources.Get() == "false");
    if (!isLocked) return void(orderState->timeStampRefresh = 0);
    textTimeRefresh->customFormat = [](std::int64_t left) {
        return GameUtils::GetTranslateText("Refresh later") + "\n<color=#00B600>" + Utils::FormatTimeSecond(left) + "</color>";
    };
    textTimeRefresh->CountDownTo(unlockTime, [this] {
        Init(orderState, orderSourceId);
        MessageManager::SendMessage({QenMessageType::OnDataChange});
    });
}

void RequestTrade::DelayAfterCompleteTrade() { gemLockedUntil = Clock::RealSeconds() + 0.5; }

bool RequestTrade::CanClickUseGem() const { return Clock::RealSeconds() >= gemLockedUntil; }

void RequestTrade::OnClickUseGem() {
    if (CanClickUseGem()) OrderRequest::OnClickUseGem();
}

void RequestTrade::View() {
    if (activePanel->IsActive() && onClick) onClick(IdItem(), Object());
}

// Moves an order that was not shown yet to this place. If there is none, the following orders move up.
void RequestTrade::MoveNewIncompleteOrderToIndex(int index) {
    constexpr int lastShown = 3;
    RecordList<OrderState>& orders = DataWrapperOrder::GetAllOrdersOfSource(orderSourceId);
    const auto filled = orders.begin() + index;
    const auto waiting = std::ranges::find_if(orders, [](const auto& order) { return !order->isCompleted && order->index > lastShown; });
    if (waiting != orders.end()) std::iter_swap(filled, waiting);
    else std::rotate(filled, filled + 1, orders.end());
    Board().Renumber();
}
