// What brings points in each of the three.
#pragma once

#include "game/liveops/milestones/MilestoneEvent.h"

// Finished crafts, by what they are worth in gems.
class LiveopsCraftingController : public MilestoneEvent, public OncePerRun<LiveopsCraftingController> {
public:
    LiveopsCraftingController() : MilestoneEvent("liveops_craft", "liveops_crafting") {}
    int PointsFor(std::string_view craftedId) const;
};

// Experience.
class LiveopsExpController : public MilestoneEvent, public OncePerRun<LiveopsExpController> {
public:
    LiveopsExpController() : MilestoneEvent("liveops_exp", "liveops_exp") {}
    int PointsFor(int experience) const;
};

// Finished quests. Their prizes are chests along a way on a map.
class LiveopsExploreController : public MilestoneEvent, public OncePerRun<LiveopsExploreController> {
public:
    LiveopsExploreController() : MilestoneEvent("liveops_explore", "liveops_explore") {}
};
