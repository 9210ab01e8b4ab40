// The popup that explains the use of notifications before the platform asks for permission.
#pragma once

#include "game/reminders/permission/PushNotificationPermissionRequestController.h"
#include "game/shell/popups/Popup.h"
#include "runtime/ui/Text.h"

// Links the request's texts and buttons to the controller: Show fills the popup for one source and
// opens it, and the click methods hand that source back before the popup closes.
class PushNotificationPermissionRequestUI : public BasePopup<PushNotificationPermissionRequestUI> {
public:
    using RequestSource = PushNotificationPermissionRequestController::RequestSource;

    void Show(RequestSource source);
    void OnClickEnable();
    void OnClickLater();

private:
    void UpdateUI(RequestSource source);

    Handle<Text> titleText, bodyText;
    // Set by Show and read by the click methods, which take no argument.
    RequestSource currentSource = RequestSource::DailyQuest;
    DESCRIBE(PushNotificationPermissionRequestUI, Popup, titleText, bodyText, OnClickEnable, OnClickLater)
};
