#include "game/save/events/FormerRuns.h"

#include "game/core/Utils.h"
#include "game/save/DataController.h"
#include "game/save/TimeManager.h"

namespace {
constexpr std::string_view givenPrefix = "given_";

std::string TakeUpLatest(std::string_view event, const std::function<bool(const FormerRun&)>& isMeant) {
    auto& runs = DataController::Data().formerRuns;
    const auto run =
        std::find_if(runs.rbegin(), runs.rend(), [&](const FormerRun& former) { return former.event == event && isMeant(former); });
    if (run == runs.rend() || TimeManager::IsInDoubt()) return {};
    std::string record = std::move(run->record);
    runs.erase(std::next(run).base());
    DataController::SaveData(false);
    return record;
}
}

void FormerRuns::Keep(FormerRun run) {
    constexpr std::ptrdiff_t runsToKeep = 3;  // of each event: discounts come daily, a minigame once a month
    auto& runs = DataController::Data().formerRuns;
    std::erase_if(runs, [](const FormerRun& former) { return !former.hasGivenWay && TimeManager::IsLongPast(former.end); });
    if (std::ranges::count(runs, run.event, &FormerRun::event) >= runsToKeep)
        runs.erase(std::ranges::find(runs, run.event, &FormerRun::event));
    runs.push_back(std::move(run));
    DataController::SaveData(false);
}

std::string FormerRuns::TakeUp(std::string_view event) {
    return TakeUpLatest(
        event, [now = TimeManager::UnixTimeNow()](const FormerRun& run) { return run.begin <= now && (now < run.end || run.hasGivenWay); });
}

std::string FormerRuns::TakeUpEarly(std::string_view event, const std::function<bool(const std::string&)>& isOwn) {
    return TakeUpLatest(event,
                        [&, now = TimeManager::UnixTimeNow()](const FormerRun& run) { return run.begin > now && isOwn(run.record); });
}

std::vector<CountObject> FormerRuns::NotGivenYet(std::vector<LogValue>& values, std::vector<CountObject> prizes) {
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

void FormerRuns::ForgetGiven(std::vector<LogValue>& values) {
    std::erase_if(values, [](const LogValue& value) { return value.key.starts_with(givenPrefix); });
}
