// Whatever energy and gems the player spends brings points on the leaderboard.
#pragma once

#include "game/liveops/leaderboard/LiveopsLeaderboardController.h"
#include "game/liveops/line/EventAdapter.h"

class LeaderboardLevelAdapter : public EventAdapter, public OncePerRun<LeaderboardLevelAdapter> {
public:
    LeaderboardLevelAdapter() : EventAdapter(LiveopsLeaderboardController::Instance(), {}) {}

protected:
    void Hear(const Message& message) override;
    int PointsAtEnd() const override { return LiveopsLeaderboardController::Instance().GetPlayerScore(); }
    EventFarewell Farewell() const override;
    bool HasTakenPart() const override { return PointsAtEnd() > 0; }
    bool IsWon() const override { return false; }  // only its time ends it, though reports call that complete
};
