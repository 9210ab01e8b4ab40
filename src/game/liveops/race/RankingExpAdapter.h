// Gives race points for all experience that the player gets.
#pragma once

#include "game/liveops/line/EventAdapter.h"
#include "game/liveops/race/LiveopsRankingExpController.h"

class RankingExpAdapter : public EventAdapter, public RunSingleton<RankingExpAdapter> {
public:
    RankingExpAdapter();

protected:
    void OnGameMessage(const Message& message) override;
    int PointsAtEnd() const override;
    EventResult GetResult() const override;
};
