// The times and texts of all notifications.
#include "game/catalog/events/ConfigEventSetting.h"
#include "game/catalog/events/LiveopsConfigManager.h"
#include "game/catalog/offers/DailyRewardConfig.h"
#include "game/core/Constants.h"
#include "game/core/RemoteSettings.h"
#include "game/core/Utils.h"
#include "game/reminders/PushNotificationController.h"
#include "game/rewards/CardAlbum.h"
#include "game/save/GameUtils.h"
#include "game/save/PlayerPrefController.h"
#include "game/save/TimeManager.h"
#include "game/save/events/DataWrapperLiveops.h"
#include "game/save/events/DataWrapperMinigame.h"
#include "game/save/island/DataWrapperTool.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/player/DataWrapperItem.h"
#include "game/save/player/DataWrapperTutorialDialog.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "runtime/base/LocalTime.h"
#include "runtime/base/Strings.h"
#include "services/Notifications.h"

using namespace std::chrono_literals;

namespace {
constexpr int remindedLine = 1;
constexpr int giftBadge = 3;

struct RemindedEvent {
    const char* textName;        // part of the keys of its texts
    std::string_view eventName;  // name of its periods in the calendar; for albums only the prefix, because a month follows
    const char* tutorial;
    PushNotiType start, end;
    std::int64_t warning;  // seconds before the end
};

constexpr RemindedEvent remindedEvents[] = {
    {"Album", "Album_", "tut_albums_easter", PushNotiType::Albums_start, PushNotiType::Albums_end, 2 * Utils::secondsADay},
    {"BreakEgg", "smash", "tut_smash_easter", PushNotiType::Smash_start, PushNotiType::Smash_end, Utils::secondsADay},
    {"EggMiner", "egg_miner", "tut_egg_miner", PushNotiType::EggMiner_start, PushNotiType::EggMiner_end, Utils::secondsADay},
    {"BreakBrick", "brick_break", "tut_brick_easter", PushNotiType::BrickBreak_start, PushNotiType::BrickBreak_end, Utils::secondsADay},
};

std::string ScheduledTimeKey(PushNotiType type) { return "push_easter_" + std::to_string(int(type)); }

bool TakesPartIn(const RemindedEvent& event) {
    if (event.start != PushNotiType::Albums_start) return DataWrapperTutorialDialog::HasTutorialPlayed(event.tutorial);
    const auto album = Scenes::FindFirst<CardAlbum>(true);
    return album && album->HasPagesToFill();
}

// Returns whether the player has unlocked the event, and has not completed it yet.
bool IsForPlayer(const ConfigEventSetting& window) {
    return DataWrapperQuest::IsQuestCompleted(window.unlockQuest) &&
           !DataWrapperMinigame::IsMinigameComplete(window.eventName, window.timeEnd);
}

UtcTime TimeOfStamp(std::int64_t unixTime) { return UtcTime(std::chrono::seconds(unixTime)); }
std::int64_t WallClockStamp(UtcTime time) { return std::chrono::floor<std::chrono::seconds>(ToLocal(time)).time_since_epoch().count(); }

// Returns the time when the player's clock shows `hour`, the given number of days from today.
UtcTime OnDay(int days, std::chrono::hours hour) {
    return ToUtc(std::chrono::floor<std::chrono::days>(ToLocal(Clock::UtcNow())) + std::chrono::days(days) + hour);
}

bool IsQuietAt(UtcTime time) {
    const std::int64_t hour = WallClockStamp(time) % Utils::secondsADay / 3600;
    return hour == 23 || hour < 7;
}

// Notifications that are due at night are moved to this many hours after or before midnight.
constexpr std::chrono::hours morningAfter = 8h, eveningBefore = -4h;
std::int64_t AvoidQuietHours(std::int64_t stamp, std::chrono::hours fromMidnight) {
    if (!IsQuietAt(TimeOfStamp(stamp))) return stamp;
    const auto midnight = std::chrono::floor<std::chrono::days>(ToLocal(TimeOfStamp(stamp)) + 1h);
    return std::chrono::floor<std::chrono::seconds>(ToUtc(midnight + fromMidnight)).time_since_epoch().count();
}

void Remind(int id, std::string data, const std::string& titleKey, std::string body, UtcTime time, int badge) {
    PushNotificationController::SendNotification({id, GameUtils::GetTranslateText(titleKey), std::move(body),
                                                  PushNotificationController::ChannelId, time, std::move(data), "icon_small", "icon_big",
                                                  badge});
}

// For notifications whose texts have the same name as their type.
void Remind(PushNotiType type, UtcTime time, const std::vector<std::string>& arguments = {}) {
    const std::string name(NameOfValue(type));
    Remind(int(type), name, name, GameUtils::GetTranslateText(name + "_des", arguments), time, 1);
}

void RemindOfMonthlyEvent(const std::string& keys, PushNotiType type, std::int64_t time) {
    if (TimeOfStamp(time) <= Clock::UtcNow()) return;
    Remind(int(type), std::string(NameOfValue(type)), keys + "_event_title", GameUtils::GetTranslateText(keys + "_event_body"),
           TimeOfStamp(time), giftBadge);
    Preferences::SetInt(ScheduledTimeKey(type), time);
    LogInfo("Push easter event name " + std::to_string(int(type)) + " - " + std::to_string(time));
}
}

// --- The island ---

void PushNotificationController::PlanEnergy() {
    const int missing = DataWrapperInfo::MaxEnergy() - DataWrapperItem::GetItem(Constants::ID::ENERGY_ID);
    if (missing > 0) PushEnergyFullNoti(Clock::UtcNow() + missing * 120s);
}

void PushNotificationController::PushEnergyFullNoti(UtcTime maxEnergyTime) {
    if (IsQuietAt(maxEnergyTime)) return;
    Remind(PushNotiType::Notis_Day0_1, maxEnergyTime);
    PlayerPrefController::PushNotiTimestamp = WallClockStamp(maxEnergyTime);
}

void PushNotificationController::PlanCraft() {
    const RecordList<CraftState> crafts = DataWrapperTool::GetAllCraftingTools();
    if (crafts.empty()) return;
    const std::chrono::seconds left(DataWrapperTool::GetFinishTime(*crafts.front()) - TimeManager::UnixTimeNow());
    PushCompleteCraft(Clock::UtcNow() + left, GameUtils::GetTranslateText("name_" + crafts.front()->id));
}

void PushNotificationController::PushCompleteCraft(UtcTime timeComplete, const std::string& itemName) {
    if (IsQuietAt(timeComplete)) return;
    PlayerPrefController::PushNotiTimestamp = WallClockStamp(timeComplete);
    Remind(PushNotiType::Notis_Day0_2, timeComplete, {itemName});
}

// --- Absence ---

void PushNotificationController::PushAfterOff4Hour() {
    const UtcTime time = Clock::UtcNow() + 4h;
    if (!IsQuietAt(time)) Remind(PushNotiType::Notis_Day0_3, time);
}

// If the player leaves after 20:00, the evening's notification is due already, and SendNotification moves it to two minutes from now.
void PushNotificationController::PushWhenFirtDayOff() {
    const bool isEarly = Clock::UtcNow() < OnDay(0, 8h);
    if (isEarly) Remind(PushNotiType::Notis_Day0_4, OnDay(0, 8h));
    Remind(PushNotiType::Notis_Day0_5, OnDay(0, 20h));
    if (!isEarly) Remind(PushNotiType::Notis_Day0_4, OnDay(1, 8h));
}

// --- The gift calendar ---

void PushNotificationController::PlanDailyRewards() {
    constexpr int ids = int(PushNotiType::Daily_reward_push_14) - int(PushNotiType::Daily_reward_push_1) + 1;
    if (PlayerPrefController::HasDailyRewardEnded || PlayerPrefController::DailyRewardStart == 0) return;
    const std::int64_t timeEnd =
        RemoteSettings::GetDailyRewardConfig<DailyRewardConfig>().activeTime + PlayerPrefController::DailyRewardStart;
    const int count = int(std::ceil(float(timeEnd - WallClockStamp(OnDay(1, 10h))) / float(Utils::secondsADay)));
    for (int i = 0; i < std::min(count, ids); ++i) PushDailyReward(OnDay(1 + i, 10h), i + 1, count - i);
}

void PushNotificationController::PushDailyReward(UtcTime deliveryTime, int count, int countdown) {
    Remind(int(PushNotiType::Daily_reward_push_1) + count - 1, "Daily_reward_push_" + std::to_string(count), "noti_daily_reward",
           GameUtils::GetTranslateText("noti_des_daily_reward", {std::to_string(countdown)}), deliveryTime, giftBadge);
}

// --- Timed events ---

// The race has a different name in notifications, and there are none for the winter dice event.
std::string PushNotificationController::GetNameEvent(std::string_view eventName) {
    if (!eventName.starts_with("liveops_") || eventName == "liveops_dice_noel") return "";
    const std::string title = "name_" + std::string(LiveopsLine::NameOf(eventName));
    const std::string key = eventName == "liveops_ranking_exp" ? "Ranking EXP" : title;
    return Strings::Has(key) ? Strings::Get(key) : "";
}

void PushNotificationController::PlanLiveops() {
    for (const Found<LiveopsLine>& line : LiveopsConfigManager::GetAllLines())
        if (line->lineId == remindedLine && DataWrapperQuest::IsQuestCompleted(line->unlockQuest)) PushNotiEventLiveops();
}

void PushNotificationController::PushNotiEventLiveops() {
    const Record<LiveopsLineData> line = DataWrapperLiveops::GetLineData(remindedLine);
    std::string name = GetNameEvent(line->currentEventId);
    const auto remind = [&](PushNotiType type, UtcTime time) {
        if (!name.empty() && Clock::UtcNow() < time) Remind(type, time, {name});
    };
    remind(PushNotiType::Push_event_end, TimeOfStamp(line->endTime) - 12h);

    const std::vector<LiveopsDelay> order = LiveopsConfigManager::GetLineOrder(remindedLine);
    for (std::size_t i = 0; i < order.size(); ++i)
        if (order[i].id == line->currentEventId) name = GetNameEvent(order[(i + 1) % order.size()].id);
    remind(PushNotiType::Push_event_start, TimeOfStamp(line->restartTime));
}

// --- The album and three minigames ---

void PushNotificationController::PushEasterEvent() {
    const std::int64_t time = TimeManager::UnixTimeNow();
    CancelPushEaster(time);
    // The mark is the time for which a notification has been scheduled, so the next month's event has another one.
    const auto mustBeScheduled = [time](PushNotiType type, std::int64_t stamp) {
        return Preferences::GetInt(ScheduledTimeKey(type)) != stamp && time < stamp;
    };
    const auto windows = RemoteSettings::GetConfigEventSettings<ConfigEventSetting>();
    for (const RemindedEvent& event : remindedEvents) {
        const auto window = std::ranges::find_if(windows, [&](const ConfigEventSetting& setting) {
            const bool isItsWindow =
                event.eventName.ends_with('_') ? setting.eventName.starts_with(event.eventName) : setting.eventName == event.eventName;
            return isItsWindow && time <= setting.timeEnd;
        });
        if (window == windows.end() || !IsForPlayer(*window)) continue;
        const std::int64_t start = AvoidQuietHours(window->timeStart, morningAfter);
        const std::int64_t nearEnd = AvoidQuietHours(window->timeEnd - event.warning, eveningBefore);
        if (mustBeScheduled(event.start, start) && !DataWrapperTutorialDialog::HasTutorialPlayed(event.tutorial))
            PushStartEvent(event.textName, event.start, start);
        if (mustBeScheduled(event.end, nearEnd) && TakesPartIn(event)) PushEndEvent(event.textName, event.end, nearEnd);
    }
}

void PushNotificationController::CancelPushEaster(std::int64_t time) {
    for (const RemindedEvent& event : remindedEvents)
        for (const PushNotiType type : {event.start, event.end}) {
            if (Preferences::GetInt(ScheduledTimeKey(type)) <= time) continue;
            Preferences::SetInt(ScheduledTimeKey(type), 0);
            LogInfo("Cancel push " + std::to_string(int(type)));
        }
}

void PushNotificationController::PushStartEvent(const std::string& eventName, PushNotiType notiType, std::int64_t time) {
    RemindOfMonthlyEvent("push_start_" + eventName, notiType, time);
}

void PushNotificationController::PushEndEvent(const std::string& eventName, PushNotiType notiType, std::int64_t time) {
    RemindOfMonthlyEvent("push_endnear_" + eventName, notiType, time);
}
