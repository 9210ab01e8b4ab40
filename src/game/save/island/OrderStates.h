// Order boards, which ask the player for items, and their orders.
#pragma once

#include "game/core/CountObject.h"
#include "game/save/RecordList.h"

struct OrderState {
    int index = 0;
    std::string id;
    CountObject requirement;
    std::int64_t timeStampRefresh = 0;  // when the player replaced this order, which then is locked for a while; otherwise 0
    bool isCompleted = false;

    OrderState() = default;
    OrderState(std::string_view id, CountObject requirement) : id(id), requirement(std::move(requirement)) {}
    bool IsRefreshing() const { return timeStampRefresh != 0; }
    FIELDS(OrderState, index, id, requirement, timeStampRefresh, isCompleted)
};

struct OrderSourceState {
    std::string sourceId;
    RecordList<OrderState> orders;
    std::vector<std::string> claimed;  // milestones
    std::int64_t initTimeStamp = 0;
    int point = 0;

    int CompleteCount() const {
        return int(std::count_if(orders.begin(), orders.end(), [](const auto& order) { return order->isCompleted; }));
    }
    FIELDS(OrderSourceState, sourceId, orders, claimed, initTimeStamp, point)
};
