/*
 * Decides which gifts are available from a start time, the number of the latest available day, a
 * claim count and one mark for each day. Start sets the first two, CountNewDate raises the latest
 * day, and GiveIfDue marks a gift and announces it. Time running out does not by itself end the
 * calendar: End must be called, and gifts still due must be claimed before that.
 */
#include "game/gifts/calendar/DailyRewardCalendar.h"

#include "game/core/MessageManager.h"
#include "game/core/RemoteSettings.h"
#include "game/core/Utils.h"
#include "game/save/DataController.h"
#include "game/save/PlayerPrefController.h"
#include "game/save/TimeManager.h"
#include "runtime/base/Preferences.h"
#include "runtime/base/Run.h"

namespace {
constexpr std::string_view dateKey = "timeStamp_daily_reward", latestDayKey = "day_can_get", claimedKey = "count_day_got";
constexpr const IntPreference& start = PlayerPrefController::DailyRewardStart;

struct Reading {
    std::optional<DailyRewardConfig> config;
    int revision = 0;  // revision of the remote settings from which it was read
};
PerRun<Reading> reading;  // cached, because the icon asks every second

std::string KeyOfDay(int day) { return "daily_reward_day" + std::to_string(day); }

void GiveIfDue(int day) {
    if (!DailyRewardCalendar::IsDue(day)) return;
    // Marks the gift before sending, because a handler reads the count: the seventh claim makes
    // DailyRewardController::Grant end the calendar.
    Preferences::SetInt(KeyOfDay(day), 1);
    Preferences::SetInt(claimedKey, DailyRewardCalendar::CountClaimed() + 1);
    MessageManager::SendMessage({QenMessageType::OnEarnDailyReward, day});
}
}

const DailyRewardConfig& DailyRewardCalendar::Data() {
    const int revision = RemoteSettings::Revision();
    if (!reading->config || reading->revision != revision) *reading = {RemoteSettings::GetDailyRewardConfig<DailyRewardConfig>(), revision};
    return *reading->config;
}

void DailyRewardCalendar::Start() {
    start = TimeManager::UnixTimeNow();
    Preferences::SetInt(dateKey, TimeManager::UnixTimeNow());
    Preferences::SetInt(latestDayKey, 0);
}

void DailyRewardCalendar::End() {
    PlayerPrefController::HasDailyRewardEnded = true;
    // With gifts left, the start time stays saved, because ResumeIfEndedEarly needs it. With all
    // seven claimed it becomes 0, which rules out a resume.
    if (CountClaimed() < days) return;
    start = 0;
    for (const std::string_view key : {latestDayKey, claimedKey}) Preferences::Delete(key);
}

void DailyRewardCalendar::ResumeIfEndedEarly() {
    const std::int64_t age = TimeManager::UnixTimeNow() - start;
    if (start != 0 && 0 <= age && age < Data().activeTime) PlayerPrefController::HasDailyRewardEnded = false;
}

bool DailyRewardCalendar::IsRunning() { return start != 0 && !HasEnded(); }

bool DailyRewardCalendar::HasEnded() { return PlayerPrefController::HasDailyRewardEnded; }

std::int64_t DailyRewardCalendar::SecondsLeft() {
    if (!IsRunning()) return 0;
    const std::int64_t activeTime = Data().activeTime;
    // If the clock is set to an hour before the start, the sum exceeds activeTime by 3600, and the
    // minimum cuts that off.
    return std::max<std::int64_t>(0, std::min(activeTime, start + activeTime - TimeManager::UnixTimeNow()));
}

bool DailyRewardCalendar::CountNewDate() {
    const std::int64_t now = TimeManager::UnixTimeNow();
    // Start saves today's date, so the first day offers only day 0. Days without play add nothing:
    // after a start on Monday and a return on Thursday, the latest day goes from 0 to 1, not to 3.
    if (SecondsLeft() == 0 || TimeManager::IsToday(Preferences::GetInt(dateKey))) return false;
    Preferences::SetInt(latestDayKey, Preferences::GetInt(latestDayKey) + 1);
    Preferences::SetInt(dateKey, now);
    return true;
}

bool DailyRewardCalendar::IsClaimed(int day) { return Preferences::GetInt(KeyOfDay(day)) == 1; }

// Ignores the time left, so gifts stay due after the time is up, until End is called.
bool DailyRewardCalendar::IsDue(int day) { return IsRunning() && day <= Preferences::GetInt(latestDayKey) && !IsClaimed(day); }

int DailyRewardCalendar::CountDue() {
    int due = 0;
    for (int day = 0; day < days; ++day) due += IsDue(day);
    return due;
}

bool DailyRewardCalendar::IsThereAGiftTomorrow() {
    const std::int64_t now = TimeManager::UnixTimeNow();
    return now + SecondsLeft() > Utils::GetNextDayUnixTime(now);
}

int DailyRewardCalendar::CountClaimed() { return int(Preferences::GetInt(claimedKey)); }

void DailyRewardCalendar::Claim(int day) {
    GiveIfDue(day);
    DataController::CheckSaveData(true);  // saves the gifts before the preferences, which mark them as claimed
}

void DailyRewardCalendar::ClaimAllDue() {
    for (int day = 0; day < days; ++day) GiveIfDue(day);
    DataController::CheckSaveData(true);
}

void DailyRewardCalendar::ForgetClaims() {
    for (int day = 0; day < days; ++day) Preferences::Delete(KeyOfDay(day));
}
