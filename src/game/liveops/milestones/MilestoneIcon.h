// A ladder of prizes in the HUD, with the next prize and the points towards it.
#pragma once

#include "game/liveops/line/LineEventIcon.h"
#include "game/liveops/milestones/MilestoneEvent.h"
#include "game/shell/kit/Badge.h"
#include "game/shell/kit/ProgressBar.h"

class MilestoneIcon : public LineEventIcon {
public:
    void OnCreated() override;

protected:
    MilestoneEvent& EventOf() const override = 0;
    void Refresh() override;

private:
    Handle<ProgressBar> progress;
    Handle<Badge> noti;
    Handle<Image> iconCurrentReward;  // the next prize, or,
    Handle<Text> textMilestone;       // for the chests on the map, its number
    bool showsGain = false;           // sparks fly to it with each gain, where nothing else does
    int lastPoint = std::numeric_limits<int>::max();
    DESCRIBE(MilestoneIcon, LineEventIcon, progress, noti, iconCurrentReward, textMilestone, showsGain)
};
