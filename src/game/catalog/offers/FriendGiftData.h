// What invited friends bring the player. The backend pays it, by the same text.
#pragma once

#include "game/catalog/items/ItemData.h"

struct FriendGiftData {
    std::vector<CountObject> friendReward;     // each of them
    std::vector<CountArray> milestoneRewards;  // the first, the second…
    FIELDS(FriendGiftData, friendReward, milestoneRewards)
};
