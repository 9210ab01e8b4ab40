// Reminders that the device shows while the player is away. They are queued while the game runs, and are the device's
// from `HandOver` to `TakeBack`.
#pragma once

#include "runtime/base/Event.h"
#include "runtime/base/Ticks.h"

// A kind of notification, as the device's settings list it.
struct NotificationChannel {
    std::string id, name, description;
    bool popsUp = true, showsBadge = true, showsLights = false, isPublic = true, highPriority = false;
    std::vector<int> vibration{0, 100};  // milliseconds off and on
};

struct PlannedNotification {
    int id = 0;
    std::string title, body, group;
    UtcTime deliveryTime;
    std::string data;  // comes back when it opens the game
    std::string smallIcon, largeIcon;
    std::optional<int> badgeNumber;
};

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

    virtual void SetChannels(std::vector<NotificationChannel> channels) = 0;
    // Takes the place of a pending one with the same id.
    virtual void Schedule(PlannedNotification notification) = 0;
    virtual void Cancel(int id) = 0;
    virtual void CancelAll() = 0;
    // Removes those that are shown.
    virtual void DismissAll() = 0;

    // The player leaves, and comes back; coming back removes those that are shown.
    virtual void HandOver() = 0;
    virtual void TakeBack() = 0;

    // The one that opened this run; nothing when the player came by themselves.
    virtual void OpenedBy(std::function<void(const std::optional<ShownNotification>&)> then,
                          std::function<void(const std::string&)> onError) = 0;

    Event<const PlannedNotification&> onDelivered;  // it fell due while the game ran
    Event<const PlannedNotification&> onExpired;    // it was too late to hand it over
};
