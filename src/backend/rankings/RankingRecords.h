// What the backend tells about its competitions. It writes ranks and rows as texts with a '|' between their parts.
#pragma once

#include "runtime/base/Json.h"
#include "runtime/base/Ticks.h"

// What the ranks from one to the other get.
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
    std::string triggerPoint;  // only of events that a trigger point chooses, like the name
    int eventType = 0;
    std::int64_t endTime = 0;  // ticks
    std::int64_t endClaimTime = 0;
    std::string milestones;
    std::string eventName;
    std::vector<RewardTopData> rewards;
    FIELDS(EventData, id, scoreType, triggerPoint, eventType, endTime, endClaimTime, milestones, eventName, rewards)
};

// A row of an event's board; what a short row lacks stays empty.
struct UserData {
    std::string userId, userName, avatar;
    int score = 0;
    bool isSelf = false;
    FIELDS(UserData, userId, userName, avatar, score, isSelf)
};
void ReadJson(const Json& row, UserData& data);

// A row of a leaderboard; reading a short one throws.
struct LeaderboardItem {
    std::string countryCode, country, userId, userName, avatar;
    std::int64_t score = 0;
    bool isSelf = false;
};
void ReadJson(const Json& row, LeaderboardItem& item);

// The player, and the best of all.
struct LeaderboardInfo {
    std::string username, avatar, countryCode, countryName;
    std::int64_t score = 0;
    int rank = 0;
    int limit = 0;  // rows at the most
    std::vector<LeaderboardItem> leaderboard;
    FIELDS(LeaderboardInfo, username, avatar, countryCode, countryName, score, rank, limit, leaderboard)
};
