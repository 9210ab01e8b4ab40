// The device's notifications: shows those that the game hands over, and reports which one was tapped to open the game.
#pragma once

#include <map>

#include "localservice/DesktopNotice.h"
#include "localservice/Operator.h"
#include "localservice/Routes.h"

class Notifications {
public:
    explicit Notifications(RecordStore& store) : store(store) {}
    void AddRoutes(Routes& routes);
    // Returns the reminders that are newly due and may be shown.
    std::vector<DesktopNotice> TakeDue();

private:
    Reply Replace(const Json& deviceState);
    std::vector<DesktopNotice> Deliver(Json& device, int64_t now);

    RecordStore& store;
    // How far each device's clock is ahead of ours. Reminders handed to an earlier process have no entry, and are never shown.
    std::map<std::string, int64_t> ticksAhead;
};

std::vector<Command> NotificationCommands();
