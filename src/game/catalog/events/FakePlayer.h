// Somebody to compete with in an event of the lines, who plays now and then while the player is away, too.
#pragma once

#include "runtime/base/Json.h"

struct FakePlayer {
    int finalPoint = 0;           // once all its time has passed
    int totalTimePlay = 0;        // seconds, over the whole event
    std::vector<int> timeSlices;  // a rest, a while of play, a rest, a while of play… in seconds
    FIELDS(FakePlayer, finalPoint, totalTimePlay, timeSlices)

    // Spreads its time over the event: half an hour of play, then some hours of rest. Whose time is shorter than the first
    // rest plays at once.
    void Setup(int eventSeconds);
    // What it has after so many seconds. The shown points move on in leaps, and are exact at the end.
    int CalculatePoint(std::int64_t secondsPassed, int shownPoint) const;
};

// In the race.
struct BotData : FakePlayer {
    std::string id;
    std::string name;
    std::string avatar = "1";
    int top = 0;  // as which of the bots it reached the goal; 0: not yet
    int previousDisplayPoint = 0;
    int currentPoint = 0;
    FIELDS_AFTER(FakePlayer, BotData, id, name, avatar, top, previousDisplayPoint, currentPoint)
};

// Those who may take part in a race of that rank.
struct BotDataWrapper {
    int rank = 0;
    std::vector<BotData> bots;
    FIELDS(BotDataWrapper, rank, bots)
};

// On the leaderboard; one of them is the player.
struct LiveopsLeaderboardUserData : FakePlayer {
    std::string userId;
    std::string userName;
    int avatar = 0;  // 0: any
    int score = 0;
    bool isSelf = false;
    FIELDS_AFTER(FakePlayer, LiveopsLeaderboardUserData, userId, userName, avatar, score, isSelf)
};
