// The crafting event: finished crafts give points according to their value in gems. The prizes are shown as parcels on a conveyor belt.
#pragma once

#include "game/liveops/milestones/MilestoneUI.h"

class LiveopsCraftingController : public MilestoneEvent, public RunSingleton<LiveopsCraftingController> {
public:
    LiveopsCraftingController() : MilestoneEvent("liveops_craft") {}
    int PointsFor(std::string_view craftedId) const;
};

class LiveopsCraftingUI : public BasePopup<LiveopsCraftingUI, MilestoneUI> {
    MilestoneEvent& Ladder() const override { return LiveopsCraftingController::Instance(); }
    DESCRIBE(LiveopsCraftingUI, MilestoneUI)
};
