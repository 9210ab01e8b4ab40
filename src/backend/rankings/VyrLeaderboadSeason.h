// Leaderboards of a season, with rewards by rank at its end.
#pragma once

#include "backend/player/PlayerRequest.h"
#include "backend/rankings/RankingRecords.h"

class VyrLeaderboadSeason {
public:
    using ErrorAction = PlayerRequest::ErrorAction;
    using BoardAction = std::function<void(LeaderboardInfo)>;

    // A season that has ended, and whose reward the player can claim.
    struct EventFinishedData {
        std::string id;
        int rank = 0;
        std::string reward;
        std::vector<LeaderboardItem> topPlayerDatas;
    };
    // The result of an earlier season.
    struct EventRankingFinishedData {
        UtcTime startTime, endTime, claimAtTime;
        std::vector<LeaderboardItem> leaderboard;
    };

    static void GetActiveEventsData(std::function<void(std::vector<EventData>)> onComplete, ErrorAction onError = {});
    static void GetFinishEvents(std::function<void(std::vector<EventFinishedData>)> onComplete, ErrorAction onError = {});
    static void GetRankingFinishEvents(std::function<void(std::vector<EventRankingFinishedData>)> onComplete, int userLimit, int eventLimit,
                                       ErrorAction onError = {});
    // If the answer cannot be read, `onError` gets status 500.
    static void GetLeaderBoard(std::string_view eventId, BoardAction onComplete, ErrorAction onError = {});
    static void GetLeaderBoardInCountry(std::string_view eventId, BoardAction onComplete, ErrorAction onError = {});
    static void UpdateScore(std::string_view eventId, std::int64_t score, std::function<void()> onComplete = {}, ErrorAction onError = {});
    static void ClaimReward(std::string_view eventId, std::function<void()> onSuccess, ErrorAction onError = {});
};
