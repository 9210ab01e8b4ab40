// The board round the lagoon: points add up, and each mark on the way brings its prizes.
#pragma once

#include "game/events/boards/DiceEvent.h"
#include "game/liveops/line/LiveopsConstants.h"

class LiveopsDiceController : public DiceEvent, public OncePerRun<LiveopsDiceController> {
public:
    LiveopsDiceController() : DiceEvent("liveops_dice", LiveopsConstants::DICE_POINT_ID) {}

    // Reaches one milestone at most; the next one comes with the next points.
    RewardBatch AddPoint(int amount) override;
    // How far the bar of all milestones is filled, 0..1. They stand at equal distances.
    float PartOfLadder() const;
};
