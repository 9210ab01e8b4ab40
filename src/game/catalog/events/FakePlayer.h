// A simulated opponent in a timed event. It plays from time to time, also while the player is away.
#pragma once

#include "runtime/base/Json.h"

struct FakePlayer {
    int finalPoint = 0;           // points at the end
    int totalTimePlay = 0;        // seconds from the start of the event to its last point, including its rests
    std::vector<int> timeSlices;  // alternating rest and playing times in seconds, starting with a rest
    FIELDS(FakePlayer, finalPoint, totalTimePlay, timeSlices)

    // Fills `timeSlices`: playing times of about half an hour, with rests of some hours between them.
    void Setup(int eventSeconds);
    // Returns the points to show after `secondsPassed`. They increase in steps of more than 20 points, until `finalPoint` is reached.
    int CalculatePoint(std::int64_t secondsPassed, int shownPoint) const;
};

// An opponent in the race.
struct BotData : FakePlayer {
    std::string id;
    std::string name;
    std::string avatar = "1";
    int top = 0;  // its place among the bots that have reached the goal; 0 if it has not
    int previousDisplayPoint = 0;
    int currentPoint = 0;
    FIELDS_AFTER(FakePlayer, BotData, id, name, avatar, top, previousDisplayPoint, currentPoint)
};

// The possible opponents in a race of one rank.
struct BotDataWrapper {
    int rank = 0;
    std::vector<BotData> bots;
    FIELDS(BotDataWrapper, rank, bots)
};

// A participant of the leaderboard event. One of them is the player.
struct LiveopsLeaderboardUserData : FakePlayer {
    std::string userId;
    std::string userName;
    int avatar = 0;  // 0: a random one
    int score = 0;
    bool isSelf = false;
    FIELDS_AFTER(FakePlayer, LiveopsLeaderboardUserData, userId, userName, avatar, score, isSelf)
};
