// An endless rotation of timed events. Several lines run side by side.
#pragma once

#include "runtime/base/Json.h"

struct LiveopsDelay {
    std::string id;
    int delay = 0;  // minutes from its end to the next event
    FIELDS(LiveopsDelay, id, delay)
};

struct LiveopsLine {
    int lineId = 0;
    std::string unlockQuest;
    std::vector<LiveopsDelay> events;
    FIELDS(LiveopsLine, lineId, unlockQuest, events)
};
