// Asks the player for permission to send notifications, at most twice: after the first reward of a daily quest and, if the player
// answered "Later", after the reward of a timed event at least a day later. Only if the player agrees, the platform's question follows.
#pragma once

#include "runtime/scene/Singleton.h"

class PushNotificationPermissionRequestController : public Component, public Singleton<PushNotificationPermissionRequestController> {
public:
    enum class RequestSource { DailyQuest, Liveops };

    static bool RequiresNotificationPermission();
    static bool IsNotificationPermissionGranted();
    static bool ShouldShowPermissionRequest(RequestSource source);

    void TryShowFromDailyQuest() { TryShow(RequestSource::DailyQuest); }
    void TryShowFromLiveops() { TryShow(RequestSource::Liveops); }

    void OnClickEnable(RequestSource source);
    void OnClickLater(RequestSource source);
    static void RequestSystemPermission();

    void OnCreated() override;

private:
    void TryShow(RequestSource source);

    DESCRIBE(PushNotificationPermissionRequestController, Component, TryShowFromDailyQuest, TryShowFromLiveops)
};
