#include "game/liveops/line/EventPopup.h"

#include "game/reminders/permission/PushNotificationPermissionRequestController.h"
#include "game/rewards/RewardPopupQueue.h"
#include "game/shell/popups/QueueShowManager.h"

REGISTER(EventPopup)

void EventPopup::CountDown(const LineEvent& event) { clock->CountDownTo(event.EndTime(), std::int64_t(event.Duration()) * 60); }

void EventPopup::OnDisabled() {
    if (help) help->Dismiss();
}

void EventPopup::OnTweenComplete() {
    Popup::OnTweenComplete();
    if (!std::exchange(hasGivenPrize, false)) return;
    const auto queue = QueueShowManager::Instance();
    const auto ask = [] {
        if (const auto reminders = PushNotificationPermissionRequestController::Instance()) reminders->TryShowFromLiveops();
    };
    queue->Show("ask_for_notifications", ask, &QueueCommand::AutoTrueDelegate);
    // The last prize ends the event and closes this popup, but the player still has to collect the prize.
    queue->Hold("last_prize", &RewardPopupQueue::IsIdle);
}
