// A line: timed events that run one after the other, and then start again. Several lines run in parallel.
#pragma once

#include "runtime/base/Json.h"

struct LiveopsDelay {
    std::string id;
    int delay = 0;  // minutes from the event's end to the next event
    FIELDS(LiveopsDelay, id, delay)
};

struct LiveopsLine {
    // Returns the name in the ids of an event's content: the dialog "ds_<name>", the tutorial "tt_<name>", the title "name_<name>". It is
    // the event's id, except for the crafting event.
    static constexpr std::string_view NameOf(std::string_view eventId) { return eventId == "liveops_craft" ? "liveops_crafting" : eventId; }

    int lineId = 0;
    std::string unlockQuest;
    std::vector<LiveopsDelay> events;
    FIELDS(LiveopsLine, lineId, unlockQuest, events)
};
