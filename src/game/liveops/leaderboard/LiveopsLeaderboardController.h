// The leaderboard event: players are ranked by the energy and gems that they spend. The other players are simulated, and
// stay the same for the whole event. The final place decides the prize.
#pragma once

#include "game/catalog/events/FakePlayer.h"
#include "game/catalog/events/LiveopsLeaderboardConfig.h"
#include "game/liveops/line/LineEvent.h"

struct LiveopsLeaderboardData {
    std::int64_t startTime = 0;
    std::vector<LiveopsLeaderboardUserData> users;  // the best first
    FIELDS(LiveopsLeaderboardData, startTime, users)
};

class LiveopsLeaderboardController : public LineEventWith<LiveopsLeaderboardConfig, LiveopsLeaderboardData>,
                                     public RunSingleton<LiveopsLeaderboardController> {
public:
    LiveopsLeaderboardController() : LineEventWith("liveops_leaderboard_level") {}

    void AddPoint(int point);
    // Updates the points of the simulated players, which also play while the player is away.
    void CalculateBotPoint();
    int GetPlayerTop() const;  // the player's place; 1 is the best
    int GetPlayerScore() const;
    const std::vector<CountObject>& GetRewardsByTop(int top) const;

    // The result of the event that ended last.
    struct Result {
        int top = 0, score = 0;
        RewardBatch prize;
    };
    const Result& LastResult() const { return result; }

protected:
    void LoadRecord(const std::string& saved) override;
    void Begin() override;
    void Settle() override;

private:
    LiveopsLeaderboardUserData& Self() const;
    void Sort();
    Result result;
};
