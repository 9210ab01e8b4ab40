// Boards on which islanders ask for things, and the track of rewards that their points climb.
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
    std::string id;  // the board's id, "_" and the position
    int point = 0;
    std::vector<CountObject> rewards;
    FIELDS(OrderRewardData, id, point, rewards)
};

struct OrderSourceData {
    std::string id;
    int cooldownRefreshAll = 0;     // minutes until the whole board is new
    std::vector<int> orderByLevel;  // how many orders of each level it then shows
    std::vector<OrderData> orders;
    std::vector<OrderRewardData> orderRewards;
    FIELDS(OrderSourceData, id, cooldownRefreshAll, orderByLevel, orders, orderRewards)
};
