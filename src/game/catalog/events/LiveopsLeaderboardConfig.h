// The leaderboard event, which ranks players by what they spend: the number of players, and the prizes by place.
#pragma once

#include "game/core/CountObject.h"

struct LiveopsLeaderboardConfig {
    struct RewardTopData {
        int fromTop = 0, toTop = 0;  // both included
        std::vector<CountObject> rewards;
        FIELDS(RewardTopData, fromTop, toTop, rewards)
    };

    int duration = 0;  // minutes
    int playerCount = 0;
    std::vector<RewardTopData> rewardDatas;
    FIELDS(LiveopsLeaderboardConfig, duration, playerCount, rewardDatas)
};
