// The race event: boards of rising rank, each with a goal and prizes for the first three players.
#pragma once

#include "game/core/CountObject.h"

struct TopReward {
    std::vector<CountObject> rewards;
    FIELDS(TopReward, rewards)
};

struct RankConfig {
    int index = 0;  // the rank, starting at 1
    int maxPoint = 0;
    std::vector<TopReward> topRewards;
    FIELDS(RankConfig, index, maxPoint, topRewards)
};

struct LiveopsRankingExpConfig {
    static constexpr int highestRank = 10;  // players who get further keep racing for this rank's goal

    std::string eventId;
    std::vector<RankConfig> ranks;
    int duration = 0;  // minutes
    FIELDS(LiveopsRankingExpConfig, eventId, ranks, duration)
};
