// Asks the player, at two good moments at the most, whether the game may remind them: after the first reward of a daily
// quest, and, a day after "Later", when the reward of a timed event closes. Only a yes leads to the platform's question.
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
