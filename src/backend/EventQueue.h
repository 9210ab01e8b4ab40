// Everything that was reported and is not on its way yet. It is there from the first frame on, before any client.
#pragma once

#include "backend/EventItem.h"

class VyrServerTime;

class EventQueue {
public:
    using Page = std::vector<EventItem>;

    static void AddLogRequestToQueue(EventItem event);
    // Gives queued events the server's time, once that is known.
    static void AdjustPendingEventQueue(const VyrServerTime& server);
    // Empties the queue into pages that are ready to be sent, in order.
    static std::vector<Page> TakePages(const VyrServerTime& server);
    static bool IsEmpty();
};
