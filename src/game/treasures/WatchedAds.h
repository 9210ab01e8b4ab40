// Counts the videos that the player has watched for a chest or another treasure. Each one lowers the price by an
// equal share, down to 0. The count is saved in the record of the treasure's cell.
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

    // Counts one more video. Returns true if it was the last one needed; the count then starts again.
    bool Add();
    void Clear() { state->upgradeCompleted.clear(); }

private:
    Record<ResourceState> state;
    int adsCount = 0;
};
