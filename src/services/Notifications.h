// Reminders that the device shows while the game is closed.
#pragma once

#include "runtime/base/Ticks.h"

struct ShownNotification {
    std::string channel;
    int id = 0;
    std::string title;
    std::string data;
    std::optional<UtcTime> deliveredAt;
};

class Notifications {
public:
    virtual ~Notifications() = default;
    // The one that opened the game, told once; nothing when the player came by themselves.
    virtual void OpenedBy(std::function<void(const std::optional<ShownNotification>&)> then,
                          std::function<void(const std::string&)> onError) = 0;
};
