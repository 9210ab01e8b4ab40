// The videos that the player has watched toward a chest or another treasure. Each lowers its price by an equal share, and
// the last one pays all of it. They are counted in the saved state of its cell.
#pragma once

#include "game/save/RecordList.h"
#include "game/save/island/PlacedStates.h"

class WatchedAds {
public:
    WatchedAds() = default;
    WatchedAds(Record<ResourceState> state, int adsCount) : state(std::move(state)), adsCount(adsCount) {}

    int Count() const { return int(state->upgradeCompleted.size()); }
    std::string Label() const { return std::to_string(Count()) + "/" + std::to_string(adsCount); }
    int Reduce(int price) const;

    // One more. True when that was the last: the count then begins anew.
    bool Add();
    void Clear() { state->upgradeCompleted.clear(); }

private:
    Record<ResourceState> state;
    int adsCount = 0;
};
