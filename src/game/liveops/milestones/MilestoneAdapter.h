// Connects a ladder of prizes with the game. Each ladder has its own, which hears of what brings points there.
#pragma once

#include "game/liveops/line/EventAdapter.h"
#include "game/liveops/milestones/MilestoneEvent.h"

class MilestoneAdapter : public EventAdapter {
protected:
    MilestoneAdapter(MilestoneEvent& ladder, std::initializer_list<QenMessageType> heard);
    int PointsAtEnd() const override { return ladder.Data()->currentPoint; }
    EventFarewell Farewell() const override;

    MilestoneEvent& ladder;
};
