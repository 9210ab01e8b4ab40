/*
 * Keeps the number of watched videos as the length of a list in the treasure's saved state, and
 * derives the price from it.
 */
#include "game/treasures/WatchedAds.h"

#include "game/save/DataController.h"

// Rounds up: with a price of 10 and 3 videos, one video leaves 2/3 of 10, so 7. The lower bound of
// 1 for adsCount avoids a division by zero.
int WatchedAds::Reduce(int price) const {
    const float share = 1 - float(Count()) / float(std::max(1, adsCount));
    return std::max(0, int(std::ceil(share * float(price))));
}

bool WatchedAds::Add() {
    state->upgradeCompleted.push_back(Count());
    const bool isPaid = Count() >= adsCount;
    // Cleared before saving, so that the save already holds the new count of 0.
    if (isPaid) Clear();
    DataController::SaveData(true);
    return isPaid;
}
