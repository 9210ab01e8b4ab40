// Timed events with a series of milestones (the ladder), which the player reaches one after the other by collecting points.
#pragma once

#include "game/core/CountObject.h"

struct MilestoneConfig {
    int index = 0;                     // position in the series, starting at 0
    int point = 0;                     // the price in points; they are used up when the milestone is claimed
    CountObject reward;                // the prize, in events with one prize per milestone
    bool isSpecial = false;            // exploration event only: a special chest
    std::vector<CountObject> rewards;  // exploration event only: the prizes in the chest
    FIELDS(MilestoneConfig, index, point, reward, isSpecial, rewards)
};

struct MilestoneEventConfig {
    std::string eventId;
    float rate = 0;  // points per counted unit
    std::vector<MilestoneConfig> milestones;
    int duration = 0;  // minutes
    FIELDS(MilestoneEventConfig, eventId, rate, milestones, duration)
};
