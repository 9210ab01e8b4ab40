// Timed events with a ladder of prizes: points fill one rung after the other.
#pragma once

#include "game/core/CountObject.h"

struct MilestoneConfig {
    int index = 0;                     // its place in the ladder, from 0
    int point = 0;                     // what its claim takes, after that of the one before
    CountObject reward;                // one prize a rung,
    bool isSpecial = false;            // or, on the map of chests,
    std::vector<CountObject> rewards;  // several in each
    FIELDS(MilestoneConfig, index, point, reward, isSpecial, rewards)
};

struct MilestoneEventConfig {
    std::string eventId;
    float rate = 0;  // points for each unit of what brings them
    std::vector<MilestoneConfig> milestones;
    int duration = 0;  // minutes
    FIELDS(MilestoneEventConfig, eventId, rate, milestones, duration)
};
