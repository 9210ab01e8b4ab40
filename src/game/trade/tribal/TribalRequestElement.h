// One of the village's orders, with the points that it gives. A tap shows what the item is and where to find it.
#pragma once

#include "game/trade/OrderRequest.h"

class TribalRequestElement : public OrderRequest {
public:
    void Init(const Record<OrderState>& order, const std::string& sourceId) override;
    // Replaces the order if it is filled.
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
