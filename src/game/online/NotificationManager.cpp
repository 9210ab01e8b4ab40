#include "game/online/NotificationManager.h"

#include "backend/FileTime.h"
#include "backend/VyrAnalytics.h"
#include "services/Notifications.h"
#include "services/Service.h"

static void Report(const std::optional<ShownNotification>& opened) {
    if (!opened) return NotificationManager::onLog->Invoke("GetLastNotificationIntent = null");
    const std::string id = std::to_string(opened->id);
    VyrAnalytics::NotificationLocalClickLog(opened->channel, id, opened->data, opened->title, opened->deliveredAt);
    const std::string time = opened->deliveredAt ? FileTime::Name(*opened->deliveredAt) : "";
    NotificationManager::onLog->Invoke("Channel: " + opened->channel + " - NotificationId: " + id + " - " + time);
}

void NotificationManager::Start() {
    Notifications* notifications = Service<Notifications>::Find();
    if (!notifications) return;
    notifications->OpenedBy(Report, [](const std::string& error) {
        LogError("[NotificationManager] " + error);
        onException->Invoke(error);
    });
}
