// Which timed events follow each other on which line.
#pragma once

#include "game/catalog/Records.h"
#include "game/catalog/events/LiveopsLine.h"

class LiveopsConfigManager {
public:
    static void LoadConfig();

    static const std::vector<Found<LiveopsLine>>& GetAllLines();
    // The rotation of a line; empty for an unknown one.
    static std::vector<LiveopsDelay> GetLineOrder(int lineId);
};
