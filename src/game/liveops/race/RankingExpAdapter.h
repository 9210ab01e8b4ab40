// Gives race points for all experience that the player gets.
#pragma once

#include "game/liveops/line/EventAdapter.h"
#include "game/liveops/race/LiveopsRankingExpController.h"

class RankingExpAdapter : public EventAdapter, public OncePerRun<RankingExpAdapter> {
public:
    RankingExpAdapter();

protected:
    void Hear(const Message& message) override;
    int PointsAtEnd() const override;
    EventFarewell Farewell() const override;
};
