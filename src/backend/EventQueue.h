// Queue of the analytics events that are not being sent yet. Works from the first frame on, even before there is a client.
#pragma once

#include "backend/EventItem.h"

class VyrServerTime;

class EventQueue {
public:
    using Page = std::vector<EventItem>;

    static void AddLogRequestToQueue(EventItem event);
    // Replaces the device's time in queued events with the server's, if that is known.
    static void AdjustPendingEventQueue(const VyrServerTime& server);
    // Empties the queue, and returns the events in order, in pages that are ready to be sent.
    static std::vector<Page> TakePages(const VyrServerTime& server);
    static bool IsEmpty();
};
