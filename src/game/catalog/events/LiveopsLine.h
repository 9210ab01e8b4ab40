// An endless rotation of timed events. Several lines run side by side.
#pragma once

#include "runtime/base/Json.h"

struct LiveopsDelay {
    std::string id;
    int delay = 0;  // minutes from its end to the next event
    FIELDS(LiveopsDelay, id, delay)
};

struct LiveopsLine {
    // What an event calls all that is its own by: the talk "ds_<name>", the lesson "tt_<name>", the title "name_<name>". That is its
    // id; only the crafts came with another one.
    static constexpr std::string_view NameOf(std::string_view eventId) { return eventId == "liveops_craft" ? "liveops_crafting" : eventId; }

    int lineId = 0;
    std::string unlockQuest;
    std::vector<LiveopsDelay> events;
    FIELDS(LiveopsLine, lineId, unlockQuest, events)
};
