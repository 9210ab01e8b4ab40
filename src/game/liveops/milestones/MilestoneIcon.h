// A ladder of prizes in the HUD, with the points towards the next one. It glows while there is one to claim.
#pragma once

#include "game/liveops/line/LineEventIcon.h"
#include "game/liveops/milestones/MilestoneUI.h"
#include "game/shell/kit/Badge.h"

class MilestoneIcon : public LineEventIcon {
public:
    void OnCreated() override;

protected:
    MilestoneEvent& EventOf() const override = 0;
    void Refresh() override;

private:
    Handle<ProgressBar> progress;
    Handle<Badge> noti;
    bool showsGain = false;  // sparks fly to it with each gain, where nothing else does
    int lastPoint = std::numeric_limits<int>::max();
    DESCRIBE(MilestoneIcon, LineEventIcon, progress, noti, showsGain)
};

class LiveopsCraftingIconController : public IconOf<MilestoneIcon, LiveopsCraftingController, LiveopsCraftingUI> {
    DESCRIBE(LiveopsCraftingIconController, MilestoneIcon)
};

class LiveopsExpIconController : public IconOf<MilestoneIcon, LiveopsExpController, LiveopsExpUI> {
    DESCRIBE(LiveopsExpIconController, MilestoneIcon)
};
