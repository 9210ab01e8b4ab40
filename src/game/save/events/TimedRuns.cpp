#include "game/save/events/TimedRuns.h"

#include "game/core/Utils.h"
#include "game/save/DataController.h"
#include "game/save/TimeManager.h"
#include "game/save/player/DataWrapperInfo.h"

namespace {
constexpr std::string_view givenPrefix = "given_";
constexpr std::int64_t secondsOfADay = 86400;

using Days = std::span<const int>;
Days DaysPlayed() { return DataWrapperInfo::GetAllDayPlayed(); }

// Whether most of the last eight days came later than that one. The first day counts for those that are still to come.
bool IsLongPast(int day, Days played) {
    constexpr std::size_t asked = 8;
    const Days last = played.last(std::min(asked, played.size()));
    const auto isLater = [day](int other) { return other > day; };
    std::size_t later = std::size_t(std::ranges::count_if(last, isLater));
    if (!played.empty() && isLater(played.front())) later += asked - last.size();
    return later > asked / 2;
}
bool IsLongPast(std::int64_t time) { return IsLongPast(DataWrapperInfo::DayNumber(time), DaysPlayed()); }

// Since then no day has come that was later than the next one, or in doubt itself.
int FirstRightDay(int today) {
    int first = today;
    for (Days days = DaysPlayed(); !days.empty() && days.back() <= first && !IsLongPast(days.back(), days);
         days = days.first(days.size() - 1))
        first = days.back();
    return first;
}

std::int64_t EndOf(int day) {
    const std::chrono::year_month_day date(std::chrono::year(day / 10000), std::chrono::month(unsigned(day / 100 % 100)),
                                           std::chrono::day(unsigned(day % 100)));
    return std::chrono::sys_seconds(std::chrono::sys_days(date)).time_since_epoch().count() + secondsOfADay;
}

std::string TakeUpLatest(std::string_view event, const std::function<bool(const FormerRun&)>& isMeant) {
    auto& runs = DataController::Data().formerRuns;
    const auto run =
        std::find_if(runs.rbegin(), runs.rend(), [&](const FormerRun& former) { return former.event == event && isMeant(former); });
    if (run == runs.rend() || !TimedRuns::MayBegin()) return {};
    std::string record = std::move(run->record);
    runs.erase(std::next(run).base());
    DataController::SaveData(false);
    return record;
}
}

bool TimedRuns::MayBegin(std::int64_t inPlaceOf) {
    const std::int64_t now = TimeManager::UnixTimeNow();
    return TimeManager::HasInit() && !IsLongPast(now) && (inPlaceOf <= now || inPlaceOf >= now + secondsOfADay);
}

std::int64_t TimedRuns::BeginningOf(std::int64_t start) {
    const std::int64_t now = TimeManager::UnixTimeNow();
    if (start <= now || !MayBegin(start)) return std::min(start, now);
    return std::min(now, EndOf(FirstRightDay(DataWrapperInfo::DayNumber(now))));
}

std::int64_t TimedRuns::BeginningNow() {
    constexpr std::int64_t aCentury = 36525 * secondsOfADay;
    return TimeManager::UnixTimeNow() + (MayBegin() ? 0 : aCentury);
}

void TimedRuns::Keep(FormerRun run) {
    constexpr std::ptrdiff_t runsToKeep = 3;  // of each event: discounts come daily, a minigame once a month
    auto& runs = DataController::Data().formerRuns;
    std::erase_if(runs, [](const FormerRun& former) { return !former.hasGivenWay && IsLongPast(former.end); });
    if (std::ranges::count(runs, run.event, &FormerRun::event) >= runsToKeep)
        runs.erase(std::ranges::find(runs, run.event, &FormerRun::event));
    runs.push_back(std::move(run));
    DataController::SaveData(false);
}

std::string TimedRuns::TakeUp(std::string_view event) {
    return TakeUpLatest(
        event, [now = TimeManager::UnixTimeNow()](const FormerRun& run) { return run.begin <= now && (now < run.end || run.hasGivenWay); });
}

std::string TimedRuns::TakeUpEarly(std::string_view event, const std::function<bool(const std::string&)>& isOwn) {
    return TakeUpLatest(event,
                        [&, now = TimeManager::UnixTimeNow()](const FormerRun& run) { return run.begin > now && isOwn(run.record); });
}

std::vector<CountObject> TimedRuns::NotGivenYet(std::vector<LogValue>& values, std::vector<CountObject> prizes) {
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

void TimedRuns::ForgetGiven(std::vector<LogValue>& values) {
    std::erase_if(values, [](const LogValue& value) { return value.key.starts_with(givenPrefix); });
}
