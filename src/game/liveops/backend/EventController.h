// The game's one way to the competitions that the backend runs at trigger points. Whoever asks goes on without an answer:
// it may come late or never, and then nothing is called.
#pragma once

#include "backend/rankings/RankingEvents.h"

class EventController {
public:
    using Finished = VyrEventProgress::EventFinishedData;

    // At most one in twenty seconds is sent, the others are dropped.
    static void UpdateScore(std::string_view eventId, int score) { VyrEventProgress::UpdateScore(eventId, score); }
    // Always sent; answers with the board, the best first.
    static void UpdateScoreAndGetLeaderBoard(int score, std::string_view eventId,
                                             std::function<void(const std::vector<UserData>&)> onComplete = {}) {
        VyrEventProgress::UpdateScoreAndGetLeaderBoard(eventId, score, std::move(onComplete));
    }
    // Only when there is one for the trigger point.
    static void GetEventData(std::string_view triggerPoint, std::function<void(const EventData&)> onEventExist) {
        VyrEventProgress::GetEventData(triggerPoint, std::move(onEventExist));
    }
    // Those that are over and were not claimed yet.
    static void GetFinishEvents(std::function<void(const std::vector<Finished>&)> onComplete) {
        VyrEventProgress::GetFinishEvents(std::move(onComplete));
    }
    static void ClaimReward(std::string_view eventId) { VyrEventProgress::ClaimReward(eventId, {}); }
};
