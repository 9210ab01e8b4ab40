#include "game/save/events/EventClockGuard.h"

#include "game/core/Utils.h"
#include "game/save/DataController.h"
#include "game/save/PlayerPrefController.h"
#include "game/save/TimeManager.h"
#include "game/save/player/DataWrapperInfo.h"

namespace {
constexpr std::string_view givenPrefix = "given_";

// The end of the first day since the device's clock was last wrong (0 while it is), and of the day on which an island was last loaded.
constexpr IntPreference clockRightSince{"clock_right_since", 0}, lastStart{"last_start", 0};

std::int64_t EndOfToday() { return Utils::GetNextDayUnixTime(TimeManager::UnixTimeNow()); }
std::int64_t EndOfFirstRightDay() {
    return clockRightSince == 0 || EndOfToday() < lastStart ? EndOfToday() : std::int64_t(clockRightSince);
}

// Returns whether most of the last eight days played are later than `time`. The first day played stands for any that are missing.
bool IsLongPast(std::int64_t time) {
    constexpr std::size_t asked = 8;
    const std::vector<int>& days = DataWrapperInfo::GetAllDayPlayed();
    const auto isLater = [then = DataWrapperInfo::DayNumber(time)](int day) { return day > then; };
    const std::size_t known = std::min(asked, days.size());
    std::size_t later = std::size_t(std::count_if(days.end() - std::ptrdiff_t(known), days.end(), isLater));
    if (known > 0 && isLater(days.front())) later += asked - known;
    return later > asked / 2;
}

std::string TakeLatest(std::string_view event, const std::function<bool(const FormerRun&)>& isMeant) {
    auto& runs = DataController::Data().formerRuns;
    const auto run =
        std::find_if(runs.rbegin(), runs.rend(), [&](const FormerRun& former) { return former.event == event && isMeant(former); });
    if (run == runs.rend() || !EventClockGuard::CanStartEvent()) return {};
    std::string record = std::move(run->record);
    runs.erase(std::next(run).base());
    DataController::SaveData(false);
    return record;
}
}

bool EventClockGuard::CanStartEvent(std::int64_t inPlaceOf) {
    const std::int64_t now = TimeManager::UnixTimeNow();
    return TimeManager::HasInit() && !IsLongPast(now) && (inPlaceOf <= now || inPlaceOf >= now + Utils::secondsADay);
}

void EventClockGuard::NoteSession() {
    clockRightSince = CanStartEvent() ? EndOfFirstRightDay() : 0;
    lastStart = EndOfToday();
}

void EventClockGuard::ForgetSessions() { clockRightSince = 0; }

std::int64_t EventClockGuard::EffectiveStart(std::int64_t start) {
    const std::int64_t now = TimeManager::UnixTimeNow();
    return std::min(start <= now || !CanStartEvent(start) ? start : EndOfFirstRightDay(), now);
}

std::int64_t EventClockGuard::NewStartTime() {
    constexpr std::int64_t aCentury = 36525 * Utils::secondsADay;
    if (CanStartEvent()) return TimeManager::UnixTimeNow();
    clockRightSince = 0;  // the clock may have changed since the last call of NoteSession
    return TimeManager::UnixTimeNow() + aCentury;
}

void EventClockGuard::Keep(FormerRun run) {
    constexpr std::ptrdiff_t runsToKeep = 3;  // per event, so that daily discounts do not displace a monthly minigame
    auto& runs = DataController::Data().formerRuns;
    std::erase_if(runs, [](const FormerRun& former) { return !former.hasGivenWay && IsLongPast(former.end); });
    if (std::ranges::count(runs, run.event, &FormerRun::event) >= runsToKeep)
        runs.erase(std::ranges::find(runs, run.event, &FormerRun::event));
    runs.push_back(std::move(run));
    DataController::SaveData(false);
}

std::string EventClockGuard::TakeResumable(std::string_view event) {
    return TakeLatest(
        event, [now = TimeManager::UnixTimeNow()](const FormerRun& run) { return run.begin <= now && (now < run.end || run.hasGivenWay); });
}

std::string EventClockGuard::TakeEarlyStart(std::string_view event, const std::function<bool(const std::string&)>& isOwn) {
    return TakeLatest(event, [&, now = TimeManager::UnixTimeNow()](const FormerRun& run) { return run.begin > now && isOwn(run.record); });
}

std::vector<CountObject> EventClockGuard::RemainingPrizes(std::vector<LogValue>& values, std::vector<CountObject> prizes) {
    std::vector<LogValue> before = values;
    for (CountObject& prize : prizes) {
        const std::string key = std::string(givenPrefix) + prize.id;
        int& given = LogValueOf(before, key);
        const int again = std::min(given, prize.count);
        given -= again;
        prize.count -= again;
        LogValueOf(values, key) += prize.count;
    }
    std::erase_if(prizes, [](const CountObject& prize) { return prize.count == 0; });
    return prizes;
}

void EventClockGuard::ClearGivenPrizes(std::vector<LogValue>& values) {
    std::erase_if(values, [](const LogValue& value) { return value.key.starts_with(givenPrefix); });
}
