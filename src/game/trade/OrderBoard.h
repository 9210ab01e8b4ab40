// One board of orders on the island being played: its saved orders and points, and the period after which it is new.
#pragma once

#include "game/save/island/DataWrapperOrder.h"

class OrderBoard {
public:
    explicit OrderBoard(std::string id) : id(std::move(id)) {}

    Record<OrderSourceState> State() const { return DataWrapperOrder::GetOrderSource(id); }  // empty until it is first filled
    Found<OrderSourceData> Data() const;

    // Of its period: never below 0, and never more than a whole one.
    std::int64_t SecondsLeft() const;
    // All its rewards are earned, and the period is still running.
    bool HasComplete() const;

    // Fills a board that has no orders yet; a new player gets the easy ones.
    void Prepare() const;
    // Open orders that the catalogue does not know any more give way to others. Points stay.
    void ReplaceUnknown() const;
    // New orders, no points, a new period.
    void Renew() const;
    // After its orders changed places.
    void Renumber() const;

    static bool IsCovered(const OrderState& order);  // the player owns what it asks for

private:
    std::string id;
};
