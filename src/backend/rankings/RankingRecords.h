// Records of the backend's competitions. The backend sends ranks and rows as texts, with '|' between the values.
#pragma once

#include "runtime/base/Json.h"
#include "runtime/base/Ticks.h"

// The reward for a range of ranks.
struct RewardTopData {
    int fromTop = 0;
    int toTop = 0;
    std::string reward;
    FIELDS(RewardTopData, fromTop, toTop, reward)
};
void ReadJson(const Json& json, RewardTopData& data);

struct EventData {
    std::string id;
    std::string scoreType;
    std::string triggerPoint;  // like `eventName`, only set in events that are selected by a trigger point
    int eventType = 0;
    std::int64_t endTime = 0;  // ticks
    std::int64_t endClaimTime = 0;
    std::string milestones;
    std::string eventName;
    std::vector<RewardTopData> rewards;
    FIELDS(EventData, id, scoreType, triggerPoint, eventType, endTime, endClaimTime, milestones, eventName, rewards)
};

// One row of an event's ranking. Values missing in a short row stay empty.
struct UserData {
    std::string userId, userName, avatar;
    int score = 0;
    bool isSelf = false;
    FIELDS(UserData, userId, userName, avatar, score, isSelf)
};
void ReadJson(const Json& row, UserData& data);

// One row of a leaderboard. Reading a row that is too short throws.
struct LeaderboardItem {
    std::string countryCode, country, userId, userName, avatar;
    std::int64_t score = 0;
    bool isSelf = false;
};
void ReadJson(const Json& row, LeaderboardItem& item);

// A leaderboard: the player's own rank, and the best players.
struct LeaderboardInfo {
    std::string username, avatar, countryCode, countryName;
    std::int64_t score = 0;
    int rank = 0;
    int limit = 0;  // maximum number of rows
    std::vector<LeaderboardItem> leaderboard;
    FIELDS(LeaderboardInfo, username, avatar, countryCode, countryName, score, rank, limit, leaderboard)
};
