// Permanent leaderboards: worldwide, in the player's country, and among friends.
#pragma once

#include "backend/player/PlayerRequest.h"
#include "backend/rankings/RankingRecords.h"

// Holds no state: each call asks the backend again, and the board is passed to the callback by
// value.
class VyrLeaderboard {
public:
    using ErrorAction = PlayerRequest::ErrorAction;
    using BoardAction = std::function<void(LeaderboardInfo)>;

    static void GetLeaderBoardGlobal(BoardAction onComplete, ErrorAction onError = {});
    static void GetLeaderBoardInCountry(BoardAction onComplete, ErrorAction onError = {});
    // The ids decide whose rows are asked for, and an empty list is sent as well.
    static void GetLeaderBoardFriend(const std::vector<std::string>& facebookIds, BoardAction onComplete, ErrorAction onError = {});
    // Both callbacks may be left out.
    static void UpdateScore(std::int64_t score, std::function<void()> onComplete = {}, ErrorAction onError = {});
};
