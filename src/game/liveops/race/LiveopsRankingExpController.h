// A race against four others: who first has so many points of experience. The first three win, and race on a rank higher;
// whoever loses tries again. One race follows the other as long as the event runs.
#pragma once

#include "game/catalog/events/FakePlayer.h"
#include "game/catalog/events/LiveopsRankingExpConfig.h"
#include "game/liveops/line/LineEvent.h"

struct RankData {
    int rank = 1;
    int point = 0;
    int top = 0;  // the player's place, fixed when the race is over; 0 while it runs
    std::int64_t timeStart = 0;
    int previousDisplayPoint = 0;  // what the popup showed last
    bool IsCompleted() const { return top > 0; }
    bool IsWon() const { return top >= 1 && top <= 3; }
    FIELDS(RankData, rank, point, top, timeStart, previousDisplayPoint)
};

struct LiveopsRankingExpData {
    std::vector<BotData> bots;
    std::vector<RankData> ranks;       // one for each race, the last one is going on
    bool isWaitingForNewRank = false;  // the player has seen how the last one ended
    FIELDS(LiveopsRankingExpData, bots, ranks, isWaitingForNewRank)
};

class LiveopsRankingExpController : public LineEventWith<LiveopsRankingExpConfig, LiveopsRankingExpData>,
                                    public OncePerRun<LiveopsRankingExpController> {
public:
    LiveopsRankingExpController() : LineEventWith("liveops_ranking_exp") {}

    RankData& Board() const { return Data()->ranks.back(); }
    int MaxPoint() const { return std::max(RankOf(Board().rank).maxPoint, 1); }
    const std::vector<CountObject>& RewardsOf(int top) const;  // empty from the fourth place on
    // Where the player is right now, or the place that the end has fixed: somebody who was there first may have fewer points.
    int GetPlayerTop() const;

    void AddPoint(int point);
    void CalculateBotsPoint();
    void StartNewBoard();
    // The result is on the screen: the prize is owed in the same step, once.
    RewardBatch ShowResult();
    void KeepShownPoints() { SaveData(); }

    Event<> onCompleteBoard;
    Event<> onStartBoard;
    // The places of the last event's races.
    const std::vector<int>& LastPlaces() const { return lastPlaces; }
    // Of a race that was decided, but not looked at any more.
    const RewardBatch& LastPrize() const { return lastPrize; }

protected:
    void TakeRecord(const std::string& saved) override;
    void Begin() override { StartNewBoard(); }
    void Settle() override;
    void Check() override;

private:
    const RankConfig& RankOf(int rank) const;
    int BotsAtGoal() const;
    void CheckCompleteBoard();

    double lastCheck = 0;
    std::vector<int> lastPlaces;
    RewardBatch lastPrize;
};
