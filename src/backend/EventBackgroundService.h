// Sends the queued analytics events to the backend every few seconds, in pages. Pages that cannot be sent are
// written to files. These, and failed logins of earlier days, are sent after the next successful cycle.
#pragma once

#include "backend/EventQueue.h"
#include "backend/LoginInfo.h"
#include "runtime/base/Routine.h"

class VyrClient;

class EventBackgroundService {
public:
    explicit EventBackgroundService(VyrClient& client) : client(client) {}

    void Start();
    // Waiting times after a successful and after a failed cycle, in milliseconds.
    void SetInterval(int afterGood);
    void SetIntervalMax(int afterFailed);
    // Writes the queued events to files before it returns.
    void SaveEventQueueToFileSync();
    // Stops sending, and writes all unsent events to files, including the pages that were being sent.
    void Stop();

private:
    Routine Run();
    Routine DoWorkBackground(bool& ok);
    Routine SendOrSaveEventQueueToFile(bool& ok);
    Routine SendEventBatch(EventQueue::Page& page, bool& ok);
    Routine WriteFile(EventQueue::Page page);
    Routine ResendEvents();
    Routine ResendLogins();

    VyrClient& client;
    std::deque<EventQueue::Page> pagesBeingSent;  // taken from the queue, but not yet sent or written to a file
    int interval = 5000;
    int intervalMax = 10000;
    RoutineHandle loop;
};
