#include "game/reminders/PushNotificationController.h"

#include "game/core/Managers.h"
#include "game/online/VyrController.h"
#include "game/save/GameUtils.h"
#include "game/save/PlayerPrefController.h"
#include "services/Analytics.h"
#include "services/Notifications.h"
#include "services/Service.h"

REGISTER(PushNotificationController)

namespace {
void ReportOpening(const std::string& data) {
    try {
        Analytics::Report("push_local_click", {{"source", data}});
    } catch (const std::exception& error) {
        LogWarning(std::string("[PushNotificationController] Firebase analytics error (non-blocking): ") + error.what());
    }
    try {
        VyrController::Instance()->LogCounterPushNoti(data, 1);
    } catch (const std::exception& error) {
        LogError(std::string("[PushNotificationController] Error in LogCounterPushNoti: ") + error.what());
    }
}
}

void PushNotificationController::OnCreated() {
    Register(this);
    if (Instance() == Handle(this)) Scenes::MakePersistent(Object());
    else Destroy(Object());
}

void PushNotificationController::OnFirstFrame() {
    if (Service<Notifications>::Find()) StartRoutine(StartUp());
}

Routine PushNotificationController::StartUp() {
    co_await RealSeconds(1);
    Notifications* device = Service<Notifications>::Find();
    device->SetChannels({{ChannelId, "Default Game Channel", "Generic notifications"},
                         {NewsChannelId, "News Channel", "News feed notifications"},
                         {ReminderChannelId, "Reminder Channel", "Reminder notifications"}});
    device->onDelivered.Add(this, [device](const PlannedNotification&) { device->DismissAll(); });

    co_await RealSeconds(1);
    ProcessLastNotificationAsync();
    CancelAllNotifications();
    canPush = true;
    if (PlayerPrefController::PushNotiTimestamp < GameUtils::GetLocalUnixTimestamp())
        PlayerPrefController::PushNotiTimestamp = std::numeric_limits<std::int32_t>::max();

    co_await Until(Managers::HasInit);
    if (PlayerPrefController::Notification) PushNotiEventLiveops();
}

void PushNotificationController::ProcessLastNotificationAsync() {
    Service<Notifications>::Find()->OpenedBy(
        [self = Handle(this)](const std::optional<ShownNotification>& opened) {
            if (self && opened) self->DelayInvoke([data = opened->data] { ReportOpening(data); }, 5);
        },
        [](const std::string& error) { LogError("[PushNotificationController] Error getting last notification: " + error); });
}

void PushNotificationController::OnPause(bool paused) {
    if (!canPush) return;
    Notifications& device = *Service<Notifications>::Find();
    if (!paused) device.TakeBack();
    if (!PlayerPrefController::Notification) return;
    if (!paused) {
        device.CancelAll();
        LogInfo("Mirel: Cancel noti");
    } else if (Managers::HasInit()) {
        PlanAll();
        device.HandOver();
    }
}

void PushNotificationController::PlanAll() {
    for (const auto plan : {PlanEnergy, PlanCraft, PlanLiveops, PlanDailyRewards, PushAfterOff4Hour, PushWhenFirtDayOff, PushEasterEvent})
        TryOrLog("PushNotificationController", plan);  // an error in one of them does not stop the others
}

void PushNotificationController::SendNotification(PlannedNotification notification) {
    notification.deliveryTime = std::max<UtcTime>(notification.deliveryTime, Clock::UtcNow() + std::chrono::minutes(2));
    if (notification.group.empty()) notification.group = ChannelId;
    if (Notifications* device = Service<Notifications>::Find()) device->Schedule(std::move(notification));
}

void PushNotificationController::CancelNotification(int notificationId) {
    if (Notifications* device = Service<Notifications>::Find()) device->Cancel(notificationId);
}

void PushNotificationController::CancelAllNotifications() {
    Notifications* device = Service<Notifications>::Find();
    if (!device) return;
    device->CancelAll();
    device->DismissAll();
}
