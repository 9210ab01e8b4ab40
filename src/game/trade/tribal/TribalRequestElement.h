// One of the village's orders, with the favour that it earns. A tap on it tells what the item is and where it comes from.
#pragma once

#include "game/trade/OrderRequest.h"

class TribalRequestElement : public OrderRequest {
public:
    void Init(const Record<OrderState>& order, const std::string& sourceId) override;
    // A filled order gives way to a new one.
    void TryRefresh(const std::string& sourceId);

    void OnClick() { panelInfo->SetActive(true); }
    void OnClickFind();
    void OnFrame() override;

private:
    void MoveNewIncompleteOrderToIndex(int index) override;
    std::string GemSpendingSource() const override { return "tribal_order"; }
    void ShowHandOver() override;
    int Point() const;

    Handle<Text> textPoint, textName, textNameInfo, textDes;
    Handle<SceneObject> panelInfo;
    DESCRIBE(TribalRequestElement, OrderRequest, textPoint, textName, textNameInfo, textDes, panelInfo, OnClick, OnClickFind)
};
