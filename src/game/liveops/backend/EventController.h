// Access to the leaderboard events that the backend runs for trigger points. All requests are asynchronous: a
// callback may come late, and does not come at all if the request fails.
#pragma once

#include "backend/rankings/RankingEvents.h"

class EventController {
public:
    using Finished = VyrEventProgress::EventFinishedData;

    // Sends at most one score every 20 seconds, and drops the others.
    static void UpdateScore(std::string_view eventId, int score) { VyrEventProgress::UpdateScore(eventId, score); }
    // Always sends the score. The answer is the leaderboard, best player first.
    static void UpdateScoreAndGetLeaderBoard(int score, std::string_view eventId,
                                             std::function<void(const std::vector<UserData>&)> onComplete = {}) {
        VyrEventProgress::UpdateScoreAndGetLeaderBoard(eventId, score, std::move(onComplete));
    }
    // Calls `onEventExist` only if there is an event for the trigger point.
    static void GetEventData(std::string_view triggerPoint, std::function<void(const EventData&)> onEventExist) {
        VyrEventProgress::GetEventData(triggerPoint, std::move(onEventExist));
    }
    // Gets the events that are over and whose reward has not been claimed yet.
    static void GetFinishEvents(std::function<void(const std::vector<Finished>&)> onComplete) {
        VyrEventProgress::GetFinishEvents(std::move(onComplete));
    }
    static void ClaimReward(std::string_view eventId) { VyrEventProgress::ClaimReward(eventId, {}); }
};
