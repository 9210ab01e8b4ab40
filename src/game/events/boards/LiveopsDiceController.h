// The dice event with the lagoon board. Points add up, and each milestone gives prizes once enough points are collected.
#pragma once

#include "game/events/boards/DiceEvent.h"
#include "game/liveops/line/LiveopsConstants.h"

class LiveopsDiceController : public DiceEvent, public RunSingleton<LiveopsDiceController> {
public:
    LiveopsDiceController() : DiceEvent("liveops_dice", LiveopsConstants::DICE_POINT_ID) {}

    // Reaches at most one milestone per call.
    RewardBatch AddPoint(int amount) override;
    // Returns how far the bar of milestones is filled, from 0 to 1. The milestones are at equal distances.
    float PartOfLadder() const;
};
