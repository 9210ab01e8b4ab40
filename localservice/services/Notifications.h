// The device's notifications: those that a game hands over when its player leaves, and the one that opens it.
#pragma once

#include <map>

#include "localservice/DesktopNotice.h"
#include "localservice/Operator.h"
#include "localservice/Routes.h"

class Notifications {
public:
    explicit Notifications(Store& store) : store(store) {}
    void AddRoutes(Routes& routes);
    // What has fallen due since the last call, and may be shown.
    std::vector<DesktopNotice> TakeDue();

private:
    Reply Replace(const Json& told);
    std::vector<DesktopNotice> Deliver(Json& device, int64_t now);

    Store& store;
    // How far each device's clock is ahead of ours. What was handed to an earlier process has none, and is never shown.
    std::map<std::string, int64_t> ticksAhead;
};

std::vector<Command> NotificationCommands();
