// The prizes on the wheel of fortune, and the boxes that are opened by every tenth spin.
#pragma once

#include "game/catalog/items/ItemData.h"

struct WheelRewardData {
    std::string id;
    int quantity = 0;
    int rate = 0;  // cumulative chance of this and all earlier segments, in percent
    FIELDS(WheelRewardData, id, quantity, rate)
};

struct WheelData {
    static constexpr int segments = 10, boxes = 5;

    std::vector<WheelRewardData> rewards;
    std::vector<CountArray> mileStoneRewards;
    FIELDS(WheelData, rewards, mileStoneRewards)
};
