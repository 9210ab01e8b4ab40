// A board of orders on the current island: its saved orders and points, and the period after which it is renewed.
#pragma once

#include "game/save/island/DataWrapperOrder.h"

class OrderBoard {
public:
    explicit OrderBoard(std::string id) : id(std::move(id)) {}

    Record<OrderSourceState> State() const { return DataWrapperOrder::GetOrderSource(id); }  // empty until it is first filled
    Found<OrderSourceData> Data() const;

    // Seconds until the current period ends, never more than a whole period; 0 without saved orders.
    std::int64_t SecondsLeft() const;
    // Returns whether all rewards are earned and the period is still running.
    bool HasComplete() const;

    // Fills a board that has no orders yet; a new player gets easy ones.
    void Prepare() const;
    // Replaces open orders that are not in the catalogue any more. The points are kept.
    void ReplaceUnknown() const;
    // Starts a new period with new orders and no points.
    void Renew() const;
    // Updates the indices of the orders after they have changed places.
    void Renumber() const;

    static bool CanBeFilled(const OrderState& order);  // the player has the requested items

private:
    std::string id;
};
