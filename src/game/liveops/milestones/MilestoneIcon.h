// Icon of a milestone event in the HUD. Shows the next prize and the points towards it.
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
    Handle<Image> iconCurrentReward;  // picture of the next prize; not set for the exploration event
    Handle<Text> textMilestone;       // number of the next milestone; only set for the exploration event
    bool showsGain = false;           // shows sparks when points are added, for events whose points do not fly to the icon
    int lastPoint = std::numeric_limits<int>::max();
    DESCRIBE(MilestoneIcon, LineEventIcon, progress, noti, iconCurrentReward, textMilestone, showsGain)
};
