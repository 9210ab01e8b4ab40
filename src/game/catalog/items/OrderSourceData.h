// Order boards, on which characters ask for items, and the rewards for the points of completed orders.
#pragma once

#include "game/core/CountObject.h"

struct OrderData {
    std::string id;
    int level = 0;
    CountObject requirement;
    int point = 1;
    FIELDS(OrderData, id, level, requirement, point)
};

struct OrderRewardData {
    std::string id;  // the board's id, "_" and the points; the boat looks it up by this id
    int point = 0;
    std::vector<CountObject> rewards;
    FIELDS(OrderRewardData, id, point, rewards)
};

struct OrderSourceData {
    std::string id;
    int cooldownRefreshAll = 0;     // minutes until all orders are replaced
    std::vector<int> orderByLevel;  // number of new orders of each level
    std::vector<OrderData> orders;
    std::vector<OrderRewardData> orderRewards;
    FIELDS(OrderSourceData, id, cooldownRefreshAll, orderByLevel, orders, orderRewards)
};
