// The rewards for inviting friends. The game only shows them; the backend reads the same text and sends them by mail.
#pragma once

#include "game/catalog/items/ItemData.h"

struct FriendGiftData {
    std::vector<CountObject> friendReward;     // for each friend
    std::vector<CountArray> milestoneRewards;  // for the first milestone, the second…
    FIELDS(FriendGiftData, friendReward, milestoneRewards)
};
