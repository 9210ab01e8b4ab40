// The rewards for inviting friends. The backend gives them, according to the same text.
#pragma once

#include "game/catalog/items/ItemData.h"

struct FriendGiftData {
    std::vector<CountObject> friendReward;     // for each friend
    std::vector<CountArray> milestoneRewards;  // for the first milestone, the second…
    FIELDS(FriendGiftData, friendReward, milestoneRewards)
};
