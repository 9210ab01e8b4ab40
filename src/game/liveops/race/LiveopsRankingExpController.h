// The race event: the player and four bots race for a certain number of experience points. The first three places win,
// and after a win the player's next race is one rank higher. As long as the event runs, a new race can follow each one.
#pragma once

#include "game/catalog/events/FakePlayer.h"
#include "game/catalog/events/LiveopsRankingExpConfig.h"
#include "game/liveops/line/LineEvent.h"

struct RankData {
    int rank = 1;
    int point = 0;
    int top = 0;  // the player's place, fixed when the race is over; 0 while it runs
    std::int64_t timeStart = 0;
    int previousDisplayPoint = 0;  // points last shown in the popup
    bool IsCompleted() const { return top > 0; }
    bool IsWon() const { return top >= 1 && top <= 3; }
    FIELDS(RankData, rank, point, top, timeStart, previousDisplayPoint)
};

struct LiveopsRankingExpData {
    std::vector<BotData> bots;
    std::vector<RankData> ranks;       // one for each race; the last one is the current race
    bool isWaitingForNewRank = false;  // the player has seen the result of the last race and has not started a new one
    FIELDS(LiveopsRankingExpData, bots, ranks, isWaitingForNewRank)
};

class LiveopsRankingExpController : public LineEventWith<LiveopsRankingExpConfig, LiveopsRankingExpData>,
                                    public RunSingleton<LiveopsRankingExpController> {
public:
    LiveopsRankingExpController() : LineEventWith("liveops_ranking_exp") {}

    RankData& Board() const { return Data()->ranks.back(); }
    int MaxPoint() const { return std::max(RankOf(Board().rank).maxPoint, 1); }
    const std::vector<CountObject>& RewardsOf(int top) const;  // empty from the fourth place on
    // Returns the player's place: by points during the race, by arrival after it. A bot that arrived earlier may have fewer points.
    int GetPlayerTop() const;

    void AddPoint(int point);
    void CalculateBotsPoint();
    void StartNewBoard();
    // Called when the result is shown. Adds the prize to the pending rewards in the same step, and only once.
    RewardBatch ShowResult();
    void SaveShownPoints() { SaveData(); }

    Event<> onCompleteBoard;
    Event<> onStartBoard;
    // The player's places in the races of the last event.
    const std::vector<int>& LastPlaces() const { return lastPlaces; }
    // The prize of a race that was over at the event's end, but whose result the player had not seen yet.
    const RewardBatch& LastPrize() const { return lastPrize; }

protected:
    void LoadRecord(const std::string& saved) override;
    void Begin() override;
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
