// Tells what reminders are good for, before the platform asks whether it may show them.
#pragma once

#include "game/reminders/permission/PushNotificationPermissionRequestController.h"
#include "game/shell/popups/Popup.h"
#include "runtime/ui/Text.h"

class PushNotificationPermissionRequestUI : public BasePopup<PushNotificationPermissionRequestUI> {
public:
    using RequestSource = PushNotificationPermissionRequestController::RequestSource;

    void Show(RequestSource source);
    void OnClickEnable();
    void OnClickLater();

private:
    void UpdateUI(RequestSource source);

    Handle<Text> titleText, bodyText;
    RequestSource currentSource = RequestSource::DailyQuest;
    DESCRIBE(PushNotificationPermissionRequestUI, Popup, titleText, bodyText, OnClickEnable, OnClickLater)
};
