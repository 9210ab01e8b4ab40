// The items that the player gets on one occasion, and how they are logged.
#pragma once

#include "game/core/Constants.h"
#include "game/core/CountObject.h"

struct Reward {
    std::vector<CountObject> items;
    std::string source;                              // the feature and occasion: "tribal_order"
    std::string group{Constants::GroupVyr::INGAME};  // one of Constants::GroupVyr
    FIELDS(Reward, items, source, group)

    // The reward cannot be earned again by repeating a tutorial. Implied by all groups except INGAME.
    bool isFromOutside = false;
    std::string cardSource;  // name of the occasion in the card album's counters, if it differs from `source`
};

// A reward that was earned but has not been paid out yet.
struct PendingReward : Reward {
    bool waitsForTap = false;  // paid out when the player taps it, never at a start
    FIELDS_AFTER(Reward, PendingReward, waitsForTap)
};
