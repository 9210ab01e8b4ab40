// What the player gets on one occasion, and how it goes into the books.
#pragma once

#include "game/core/Constants.h"
#include "game/core/CountObject.h"

struct Reward {
    std::vector<CountObject> items;
    std::string source;                              // the feature and occasion: "tribal_order"
    std::string group{Constants::GroupVyr::INGAME};  // one of Constants::GroupVyr
    FIELDS(Reward, items, source, group)

    // It cannot be earned a second time by playing a tutorial again. All groups but that of play are so by themselves.
    bool isFromOutside = false;
    std::string cardSource;  // how the card album's counter names the occasion, where that differs
};

// Earned, but not paid yet.
struct PendingReward : Reward {
    bool waitsForTap = false;  // no start pays it
    FIELDS_AFTER(Reward, PendingReward, waitsForTap)
};
