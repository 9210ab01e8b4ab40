// One of the trade boat's four requests. The player can replace a request; the new one stays locked for half an hour.
#pragma once

#include "game/shell/kit/TimeLeft.h"
#include "game/trade/OrderRequest.h"

class RequestTrade : public OrderRequest {
public:
    using ClickAction = std::function<void(const std::string& itemId, SceneObject& slot)>;

    void Init(const Record<OrderState>& order, const std::string& sourceId) override;
    void SubscribeOnClickAction(ClickAction action) { onClick = std::move(action); }
    // Locks the gem button for half a second. Called when the orders change, so that a tap meant for the previous order does not buy the
    // one in its place.
    void DelayAfterCompleteTrade();
    bool CanClickUseGem() const;

    void OnClickUseGem() override;
    void OnClickRefresh() { ReplaceOrder(); }
    void View();

private:
    void MoveNewIncompleteOrderToIndex(int index) override;
    std::string GemSpendingSource() const override { return "trade_boat_"; }

    Handle<SceneObject> activePanel, refreshPanel, btnRefresh;
    Handle<TimeLeft> textTimeRefresh;
    ClickAction onClick;
    double gemLockedUntil = 0;  // real seconds
    DESCRIBE(RequestTrade, OrderRequest, activePanel, refreshPanel, btnRefresh, textTimeRefresh, OnClickRefresh, View)
};
