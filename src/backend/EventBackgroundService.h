// Sends the reported events every few seconds, page by page. What cannot be sent waits in files, which go out with
// the next good cycle; so do the logins of earlier days that failed.
#pragma once

#include "backend/EventQueue.h"
#include "backend/LoginInfo.h"
#include "runtime/base/Routine.h"

class VyrClient;

class EventBackgroundService {
public:
    explicit EventBackgroundService(VyrClient& client) : client(client) {}

    void Start();
    // Milliseconds to wait after a good and after a failed cycle.
    void SetIntervals(int afterGood, int afterFailed);
    // Writes what is queued to files, before it returns.
    void SaveEventQueueToFileSync();
    // The same for everything that no answer has confirmed yet; nothing is sent any more.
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
    std::deque<EventQueue::Page> underWay;  // taken from the queue, neither accepted nor in a file
    int interval = 5000;
    int intervalMax = 10000;
    int delay = 5000;
    RoutineHandle loop;
};
