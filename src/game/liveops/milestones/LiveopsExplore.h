// The exploration event: finished quests give points. The prizes are chests along a path on a map: see LiveopsExploreUI.
#pragma once

#include "game/liveops/milestones/MilestoneEvent.h"

class LiveopsExploreController : public MilestoneEvent, public RunSingleton<LiveopsExploreController> {
public:
    LiveopsExploreController() : MilestoneEvent("liveops_explore") {}
};
