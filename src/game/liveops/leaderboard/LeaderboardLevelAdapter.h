// Gives leaderboard points for the energy and gems that the player spends.
#pragma once

#include "game/liveops/leaderboard/LiveopsLeaderboardController.h"
#include "game/liveops/line/EventAdapter.h"

class LeaderboardLevelAdapter : public EventAdapter, public RunSingleton<LeaderboardLevelAdapter> {
public:
    LeaderboardLevelAdapter() : EventAdapter(LiveopsLeaderboardController::Instance(), {}) {}

protected:
    void OnGameMessage(const Message& message) override;
    int PointsAtEnd() const override { return LiveopsLeaderboardController::Instance().GetPlayerScore(); }
    EventResult GetResult() const override;
    bool HasTakenPart() const override { return PointsAtEnd() > 0; }
    bool IsWon() const override { return false; }  // the event only ends by time; its `isComplete` is just for analytics
};
