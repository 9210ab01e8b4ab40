// Interface to local notifications: reminders that the device shows while the player is away. They are queued while the game runs; from
// `HandOver` to `TakeBack`, the device has the queue and shows what becomes due.
#pragma once

#include "runtime/base/Event.h"
#include "runtime/base/Ticks.h"

// A category of notifications, as listed in the device's settings.
struct NotificationChannel {
    std::string id, name, description;
    bool popsUp = true, showsBadge = true, showsLights = false, isPublic = true, highPriority = false;
    std::vector<int> vibration{0, 100};  // alternately off and on, in milliseconds
};

struct PlannedNotification {
    int id = 0;
    std::string title, body, group;  // `group` is the id of its channel
    UtcTime deliveryTime;
    std::string data;  // returned by `OpenedBy` when the notification opens the game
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
    // Replaces a pending notification with the same id.
    virtual void Schedule(PlannedNotification notification) = 0;
    virtual void Cancel(int id) = 0;
    virtual void CancelAll() = 0;
    // Removes the notifications that are on display.
    virtual void DismissAll() = 0;

    // Called when the player leaves and comes back. TakeBack also removes displayed notifications.
    virtual void HandOver() = 0;
    virtual void TakeBack() = 0;

    // Passes the notification whose tap started this run of the game; nothing if there was none.
    virtual void OpenedBy(std::function<void(const std::optional<ShownNotification>&)> then,
                          std::function<void(const std::string&)> onError) = 0;

    Event<const PlannedNotification&> onDelivered;  // raised when a notification becomes due while the game is running
    Event<const PlannedNotification&> onExpired;    // raised by HandOver for each notification that is already due
};
