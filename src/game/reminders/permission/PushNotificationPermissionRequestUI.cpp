/*
 * Shows the request with the texts for its source, and keeps that source so that the buttons can
 * report it to the controller. Both buttons close the popup, even if there is no controller.
 */
#include "game/reminders/permission/PushNotificationPermissionRequestUI.h"

REGISTER(PushNotificationPermissionRequestUI)

void PushNotificationPermissionRequestUI::Show(RequestSource source) {
    currentSource = source;
    UpdateUI(source);
    Open();
}

void PushNotificationPermissionRequestUI::UpdateUI(RequestSource source) {
    // The second pair of texts is for liveops, whose request comes after the player has put off
    // the first.
    const bool isFirst = source == RequestSource::DailyQuest;
    titleText->SetKey(isFirst ? "title_push_permission_1" : "title_push_permission_2");
    bodyText->SetKey(isFirst ? "body_push_permission_1" : "body_push_permission_2");
}

void PushNotificationPermissionRequestUI::OnClickEnable() {
    if (const auto controller = PushNotificationPermissionRequestController::Instance()) controller->OnClickEnable(currentSource);
    RunTweenClosePopup();
}

void PushNotificationPermissionRequestUI::OnClickLater() {
    if (const auto controller = PushNotificationPermissionRequestController::Instance()) controller->OnClickLater(currentSource);
    RunTweenClosePopup();
}
