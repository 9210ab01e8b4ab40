// The prizes on the wheel of fortune, and the boxes that every tenth spin opens.
#pragma once

#include "game/catalog/items/ItemData.h"

struct WheelRewardData {
    std::string id;
    int quantity = 0;
    int rate = 0;  // of 100 draws, so many stop here or on an earlier segment
    FIELDS(WheelRewardData, id, quantity, rate)
};

struct WheelData {
    static constexpr int segments = 10, boxes = 5;

    std::vector<WheelRewardData> rewards;
    std::vector<CountArray> mileStoneRewards;
    FIELDS(WheelData, rewards, mileStoneRewards)
};
