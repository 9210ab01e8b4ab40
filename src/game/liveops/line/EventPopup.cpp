#include "game/liveops/line/EventPopup.h"

#include "game/reminders/permission/PushNotificationPermissionRequestController.h"

REGISTER(EventPopup)

void EventPopup::CountDown(const LineEvent& event) { clock->CountDownTo(event.EndTime(), std::int64_t(event.Duration()) * 60); }

void EventPopup::OnDisabled() {
    if (help) help->Dismiss();
}

void EventPopup::OnTweenComplete() {
    Popup::OnTweenComplete();
    if (!std::exchange(hasGivenPrize, false)) return;
    if (const auto reminders = PushNotificationPermissionRequestController::Instance()) reminders->TryShowFromLiveops();
}
