// Notifications that the local service at the given address shows while the player is away.
#pragma once

#include "runtime/base/Http.h"
#include "runtime/base/Routine.h"
#include "services/Notifications.h"

class LocalNotifications : public Notifications, public RoutineOwner {
public:
    explicit LocalNotifications(std::string address);

    void SetChannels(std::vector<NotificationChannel> offered) override { channels = std::move(offered); }
    void Schedule(PlannedNotification notification) override;
    void Cancel(int id) override;
    void CancelAll() override { pending.clear(); }
    // Withdraws what was handed over. Only the desktop can remove the notifications that it shows.
    void DismissAll() override { SendState(false); }
    void HandOver() override;
    void TakeBack() override;
    void OpenedBy(std::function<void(const std::optional<ShownNotification>&)> then,
                  std::function<void(const std::string&)> onError) override;

private:
    Routine DeliverWhatIsDue();
    std::vector<PlannedNotification> TakeDue();
    void SendState(bool isAway);
    Routine AnswerOpening(std::function<void(const std::optional<ShownNotification>&)> then,
                          std::function<void(const std::string&)> onError);

    std::string address;
    std::vector<NotificationChannel> channels;
    std::vector<PlannedNotification> pending;
    RoutineHandle delivering;
    bool isHandedOver = false;
    // Requests can arrive out of order. Within a `run`, the service ignores those with an older `revision`.
    std::int64_t run;
    int revision = 0;
    bool hasAskedForOpening = false;
    std::optional<HttpAnswer> opening;  // cached, because the service returns it only once
};
