#include "game/trade/tribal/TribalBuilding.h"

#include "game/trade/tribal/TribalOrderUI.h"
#include "runtime/base/Clock.h"

REGISTER(TribalBuilding)

void TribalBuilding::OpenFunctionPanel() {
    if (IsBuilt()) TribalOrderUI::Instance()->Show();
    else OfferUpgrade();
}

void TribalBuilding::OnFrame() {
    constexpr double interval = 5;
    constexpr int ordersLookedAt = 7;
    if (Clock::GameSeconds() - timeStamp <= interval) return;
    timeStamp = Clock::GameSeconds();
    const auto board = DataWrapperOrder::GetOrderSource("os_2");
    const auto canBeFilled = [](const auto& order) {
        return order->index < ordersLookedAt && !order->isCompleted && OrderBoard::CanBeFilled(*order);
    };
    tick->SetActive(board && std::ranges::any_of(board->orders, canBeFilled));
}
