// All outside services in one place: each has its own path prefix and answers by its own routes.
#pragma once

#include <map>
#include <mutex>
#include <string>

#include "localservice/Faults.h"
#include "localservice/Routes.h"
#include "localservice/Store.h"
#include "localservice/services/Notifications.h"

class LocalService {
public:
    // `takesOrders`: whoever reaches the port is the operator, below "/_control/". For tests only.
    LocalService(Store& store, bool takesOrders);

    // The mishap ordered for this request, if any; the request is noted for the operator.
    std::optional<Fault> Receive(const Request& request);
    Reply Answer(Request request);
    std::vector<DesktopNotice> TakeDueReminders();

private:
    void Note(const Request& request);
    Reply Control(const Request& request);

    Store& store;
    Notifications notifications{store};
    std::map<std::string, Routes> services;
    std::mutex oneAtATime;
};
