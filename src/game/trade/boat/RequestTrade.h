// One of the trade boat's four requests. The player can replace a request; the new one stays locked for half an hour.
#pragma once

#include "game/shell/kit/TimeLeft.h"
#include "game/trade/OrderRequest.h"

class RequestTrade : public OrderRequest {
public:
    using ClickAction = std::function<void(const std::string& itemId, SceneObject& slot)>;

    void Init(const Record<OrderState>& order, const std::string& sourceId) override;
    void SubscribeOnClickAction(ClickAction action) { onClick = std::move(action); }
    // Locks the gem button for half a second, so that a double tap does not also buy the order that takes this one's place.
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
