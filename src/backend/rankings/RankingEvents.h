// Competitions with a time limit: players collect points, see the ranking, and claim a reward for their rank at the
// end. The two kinds, VyrEventProgress and VyrEventTimeline, differ in how the backend selects an event for the player.
#pragma once

#include "backend/player/PlayerRequest.h"
#include "backend/rankings/RankingRecords.h"

template<int rankingType>
class RankingEvents {
public:
    using ErrorAction = PlayerRequest::ErrorAction;

    struct EventFinishedData {
        std::string id;
        int top = 0;  // the player's rank
        std::string reward;
        std::string milestones;
        std::vector<UserData> topPlayerDatas;
        FIELDS(EventFinishedData, id, top, reward, milestones, topPlayerDatas)
    };

    // Sends at most one score every `Constants::delayTimeSendScore` seconds, and drops the others.
    static void UpdateScore(std::string_view eventId, int score);
    static void UpdateScoreAndGetLeaderBoard(std::string_view eventId, int score, std::function<void(std::vector<UserData>)> onComplete,
                                             ErrorAction onError = {});
    static void GetFinishEvents(std::function<void(std::vector<EventFinishedData>)> onComplete, ErrorAction onError = {});
    static void ClaimReward(std::string_view eventId, std::function<void()> onSuccess, ErrorAction onError = {});

protected:
    static std::string UrlOf(const std::string& call);
};

// Events selected by a trigger point.
class VyrEventProgress : public RankingEvents<2> {
public:
    // Calls nothing if there is no event for the trigger point.
    static void GetEventData(std::string_view triggerPoint, std::function<void(EventData)> onEventExist, ErrorAction onError = {});
};

// Events selected by the player's rating.
class VyrEventTimeline : public RankingEvents<1> {
public:
    static void GetActiveEventsData(double ratingPoint, std::function<void(std::vector<EventData>)> onComplete, ErrorAction onError = {});
};
