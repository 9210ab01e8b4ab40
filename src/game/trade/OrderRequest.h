// The card of one order: shows the requested item and how many the player has. One button gives the items; another
// one buys the missing ones for gems and then gives them. Base class of the boat's and the village's cards.
#pragma once

#include "game/shell/kit/PriceButton.h"
#include "game/trade/OrderBoard.h"
#include "runtime/sound/Sound.h"

class OrderRequest : public Component {
public:
    virtual void Init(const Record<OrderState>& order, const std::string& sourceId);
    void Hide() { Object().SetActive(false); }
    void CheckReserves();

    void OnClickGive();
    virtual void OnClickUseGem();

    const std::string& IdItem() const { return orderState->requirement.id; }
    int Quantity() const { return orderState->requirement.count; }
    bool CanGive() const { return btnGive->IsActive(); }
    SceneObject& GiveButton() const { return *btnGive; }

    // Each card shows the order at its `requestIndex`. Cards without an open order are hidden.
    template<class Card> static void ShowOrders(const std::vector<Handle<Card>>& cards, const std::string& sourceId) {
        for (const auto& card : cards) {
            const auto order = DataWrapperOrder::GetOrder(sourceId, card->requestIndex);
            if (order && !order->isCompleted) card->Init(order, sourceId);
            else card->Hide();
        }
    }

protected:
    // Moves an open order to the place of the one that was filled, so that no card stays empty.
    virtual void MoveNewIncompleteOrderToIndex(int index) = 0;
    virtual std::string GemSpendingSource() const = 0;
    virtual void ShowHandOver() {}

    OrderBoard Board() const { return OrderBoard(orderSourceId); }
    // Replaces the order by another one. Returns false if the catalogue has none.
    bool ReplaceOrder();

    int requestIndex = 0;
    Handle<Image> icon;
    Handle<Text> textQuantity;
    Handle<SceneObject> btnGive;
    Handle<PriceButton> btnGem;
    Sound giveClip, useGemClip;
    std::string orderSourceId;
    Record<OrderState> orderState;
    DESCRIBE(OrderRequest, Component, requestIndex, icon, textQuantity, btnGive, btnGem, giveClip, useGemClip, OnClickGive, OnClickUseGem)

private:
    int Missing() const;
    int GemPrice() const;
    void Fill(const CountObject& asked);
    void Announce() const;
};
