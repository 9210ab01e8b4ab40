// The lines of timed events, with the order of the events on each line.
#pragma once

#include "game/catalog/Records.h"
#include "game/catalog/events/LiveopsLine.h"

class LiveopsConfigManager {
public:
    static void LoadConfig();

    static const std::vector<Found<LiveopsLine>>& GetAllLines();
    // Returns the events of a line in their order; empty for an unknown line.
    static std::vector<LiveopsDelay> GetLineOrder(int lineId);
};
