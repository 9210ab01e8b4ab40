/*
 * Shows the request for push notifications for two sources, then follows its Enable button to the
 * permission dialog.
 */
#include "game/reminders/permission/PushNotificationPermissionRequestUI.h"
#include "services/LocalPermission.h"
#include "services/Service.h"
#include "tests/screens/ScreenTest.h"

SCREENS(Reminders) {
    using Prompt = PushNotificationPermissionRequestUI;
    // Set before the game starts, so that the request finds the local service, whose file lies in
    // the test's own folder.
    Service<Permission>::Use(std::make_unique<LocalPermission>(folder / "permission.json"));
    StartNewGame();
    Prompt::Instance()->Show(Prompt::RequestSource::DailyQuest);
    Picture<"PushNotificationPermissionRequestUI">();
    Prompt::Instance()->Show(Prompt::RequestSource::Liveops);
    Picture<"PushNotificationPermissionRequestUI">("events");
    Tap("Panel/Enable");
    Picture<"PermissionDialog">();
}
