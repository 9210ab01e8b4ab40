// What invited friends bring the player.
#pragma once

#include "game/catalog/items/ItemData.h"

struct FriendGiftData {
    std::vector<CountObject> friendReward;     // each of them
    std::vector<CountArray> milestoneRewards;  // the first, the second…
    FIELDS(FriendGiftData, friendReward, milestoneRewards)
};
