// Stands in for all outside services. Each has its own path prefix and its own routes.
#pragma once

#include <map>
#include <mutex>
#include <string>

#include "localservice/Faults.h"
#include "localservice/RecordStore.h"
#include "localservice/Routes.h"
#include "localservice/services/Notifications.h"

class LocalService {
public:
    // `allowsControl`: callers may also give operator commands, below "/_control/". For tests only.
    LocalService(RecordStore& store, bool allowsControl);

    // Adds the request to the operator's list. Returns the fault that was ordered for it, if any.
    std::optional<Fault> Receive(const Request& request);
    Reply Answer(Request request);
    std::vector<DesktopNotice> TakeDueReminders();

private:
    void Note(const Request& request);
    Reply Control(const Request& request);

    RecordStore& store;
    Notifications notifications{store};
    std::map<std::string, Routes> services;
    std::mutex oneAtATime;
};
