/*
 * Decides whether the player is asked about notifications, from flags kept in Preferences. TryShow
 * marks the source as used, blocks touches, opens the request popup half a second later and holds
 * the popup queue meanwhile. The popup's buttons come back through OnClickEnable and OnClickLater,
 * which either go on to the platform's question or store what later checks read.
 */
#include "game/reminders/permission/PushNotificationPermissionRequestController.h"

#include "game/core/Utils.h"
#include "game/online/VyrController.h"
#include "game/reminders/permission/PermissionDialog.h"
#include "game/reminders/permission/PushNotificationPermissionRequestUI.h"
#include "game/save/TimeManager.h"
#include "game/shell/popups/QueueShowManager.h"
#include "game/shell/popups/UIHolder.h"
#include "game/story/NewsQueue.h"
#include "runtime/base/Preferences.h"
#include "services/Permission.h"
#include "services/Service.h"

REGISTER(PushNotificationPermissionRequestController)

namespace {
using Asker = PushNotificationPermissionRequestController;

constexpr std::string_view PREFS_FIRST_SHOW_DAILY_QUEST = "push_noti_first_show_dailyquest";
constexpr std::string_view PREFS_FIRST_SHOW_LIVEOPS = "push_noti_first_show_liveops";
constexpr std::string_view PREFS_LATER_TIMESTAMP = "push_noti_later_timestamp";
constexpr std::string_view PREFS_DONT_SHOW_AGAIN = "push_noti_dont_show_again";

std::string_view FirstShowKey(Asker::RequestSource source) {
    return source == Asker::RequestSource::DailyQuest ? PREFS_FIRST_SHOW_DAILY_QUEST : PREFS_FIRST_SHOW_LIVEOPS;
}

// A prompt is counted as "dailyquest" or "liveops"; an answer adds its ending, as in
// "dailyquest_enable".
void CountPrompt(Asker::RequestSource source, const std::string& answer = "") {
    VyrController::Instance()->LogCounterPushNotiPermission(
        (source == Asker::RequestSource::DailyQuest ? "dailyquest" : "liveops") + answer, 1);
}
}

void Asker::OnCreated() { NewsQueue::onPrizesReceived->Add(this, &Asker::TryShowFromLiveops); }

bool Asker::RequiresNotificationPermission() {
    try {
        const Permission* permission = Service<Permission>::Find();
        return permission && permission->SdkLevel() >= Permission::minimumSdkLevel;
    } catch (const std::exception& error) {
        LogWarning(std::string("Failed to get Android SDK version: ") + error.what());
        return true;
    }
}

// Where no Permission service is found, or the SDK level is below the minimum, the left side is
// already true and the service is not asked.
bool Asker::IsNotificationPermissionGranted() { return !RequiresNotificationPermission() || Service<Permission>::Find()->IsGranted(); }

bool Asker::ShouldShowPermissionRequest(RequestSource source) {
    // The first flag stops both sources, the second only the one that has already prompted.
    if (Preferences::GetInt(PREFS_DONT_SHOW_AGAIN) == 1 || Preferences::GetInt(FirstShowKey(source)) != 0) return false;
    if (IsNotificationPermissionGranted()) return false;
    if (source == RequestSource::DailyQuest) return true;
    // Liveops depends on an earlier "Later" to the daily quest request, which stores the time. A
    // timestamp of 0 fails the first test, so a player who chose "Enable" there is not asked again
    // here.
    const std::int64_t putOff = Preferences::GetInt(PREFS_LATER_TIMESTAMP);
    return putOff >= 1 && TimeManager::UnixTimeNow() - putOff >= Utils::secondsADay;
}

void Asker::TryShow(RequestSource source) {
    if (!ShouldShowPermissionRequest(source)) return;
    // Set before the popup opens, so that another reward within the half second cannot start the
    // same request twice.
    Preferences::SetInt(FirstShowKey(source), 1);
    CountPrompt(source);
    const Handle<UIHolder> holder = UIHolder::Instance();
    holder->SetTouchBlocked(true);
    const auto isOpening = std::make_shared<bool>(true);
    DelayInvoke(
        [holder, source, isOpening] {
            *isOpening = false;
            // The flag above is cleared before this test, so that the queue's hold can end even if
            // the holder is gone.
            if (!holder) return;
            holder->SetTouchBlocked(false);
            PushNotificationPermissionRequestUI::Instance()->Show(source);
        },
        0.5);
    // The request and the platform's question would cover the popups that follow, such as card packs from the last prize.
    QueueShowManager::Instance()->Hold("notification_request", [isOpening] {
        // `isOpening` covers the half second in which neither popup exists yet. Without it, the
        // hold would count as over at once.
        return !*isOpening && !PushNotificationPermissionRequestUI::IsShowing() && !Scenes::FindFirst<PermissionDialog>();
    });
}

void Asker::OnClickEnable(RequestSource source) {
    CountPrompt(source, "_enable");
    RequestSystemPermission();
}

void Asker::OnClickLater(RequestSource source) {
    CountPrompt(source, "_later");
    // "Later" to the second request is final; to the first, it starts the day of waiting that
    // ShouldShowPermissionRequest measures.
    if (source == RequestSource::Liveops) Preferences::SetInt(PREFS_DONT_SHOW_AGAIN, 1);
    else Preferences::SetInt(PREFS_LATER_TIMESTAMP, TimeManager::UnixTimeNow());
}

void Asker::RequestSystemPermission() {
    if (!IsNotificationPermissionGranted()) Service<Permission>::Find()->Request(PermissionDialog::Ask);
}
