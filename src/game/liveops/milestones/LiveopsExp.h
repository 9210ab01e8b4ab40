// The experience event: experience gives points. The prizes are shown as stars in the night sky.
#pragma once

#include "game/liveops/milestones/MilestoneUI.h"

class LiveopsExpController : public MilestoneEvent, public RunSingleton<LiveopsExpController> {
public:
    LiveopsExpController() : MilestoneEvent("liveops_exp") {}
    int PointsFor(int experience) const;
};

class LiveopsExpUI : public BasePopup<LiveopsExpUI, MilestoneUI> {
    MilestoneEvent& Ladder() const override { return LiveopsExpController::Instance(); }
    DESCRIBE(LiveopsExpUI, MilestoneUI)
};
