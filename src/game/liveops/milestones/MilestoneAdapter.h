// Base class for the adapters of milestone events. Each event has its own adapter, which defines what gives points.
#pragma once

#include "game/liveops/line/EventAdapter.h"
#include "game/liveops/milestones/MilestoneEvent.h"

class MilestoneAdapter : public EventAdapter {
protected:
    MilestoneAdapter(MilestoneEvent& ladder, std::initializer_list<QenMessageType> messageTypes);
    int PointsAtEnd() const override { return ladder.Data()->currentPoint; }
    EventResult GetResult() const override;

    MilestoneEvent& ladder;
};
