// Competitions that run for a time: players collect a score, see the best, and claim by rank when it is over. The two
// kinds differ in how the backend chooses an event for a player: VyrEventProgress and VyrEventTimeline.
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

    // At most one in twenty seconds is sent; the others are dropped.
    static void UpdateScore(std::string_view eventId, int score);
    static void UpdateScoreAndGetLeaderBoard(std::string_view eventId, int score, std::function<void(std::vector<UserData>)> onComplete,
                                             ErrorAction onError = {});
    static void GetFinishEvents(std::function<void(std::vector<EventFinishedData>)> onComplete, ErrorAction onError = {});
    static void ClaimReward(std::string_view eventId, std::function<void()> onSuccess, ErrorAction onError = {});

protected:
    static std::string UrlOf(const std::string& call);
};

class VyrEventProgress : public RankingEvents<2> {
public:
    // Calls nothing when no event belongs to it.
    static void GetEventData(std::string_view triggerPoint, std::function<void(EventData)> onEventExist, ErrorAction onError = {});
};

class VyrEventTimeline : public RankingEvents<1> {
public:
    static void GetActiveEventsData(double ratingPoint, std::function<void(std::vector<EventData>)> onComplete, ErrorAction onError = {});
};
