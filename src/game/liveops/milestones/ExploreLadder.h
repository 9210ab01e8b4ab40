// Finished quests bring points. The prizes are chests along a way on a map: LiveopsExploreUI.
#pragma once

#include "game/liveops/milestones/MilestoneEvent.h"

class LiveopsExploreController : public MilestoneEvent, public OncePerRun<LiveopsExploreController> {
public:
    LiveopsExploreController() : MilestoneEvent("liveops_explore") {}
};
