#include "game/save/events/FormerRuns.h"

#include "game/save/DataController.h"
#include "game/save/TimeManager.h"

static constexpr std::string_view givenPrefix = "given_";

void FormerRuns::Keep(std::string_view event, std::int64_t begin, std::int64_t end, std::string record) {
    constexpr std::int64_t secondsAWeek = 7 * 86400;
    const std::int64_t now = TimeManager::UnixTimeNow();
    auto& runs = DataController::Data().formerRuns;
    std::erase_if(runs, [&](const FormerRun& run) { return run.keptUntil < now; });
    runs.push_back({std::string(event), begin, end, std::max(now, end) + secondsAWeek, std::move(record)});
    DataController::SaveData(false);
}

std::string FormerRuns::TakeUp(std::string_view event) {
    const std::int64_t now = TimeManager::UnixTimeNow();
    auto& runs = DataController::Data().formerRuns;
    const auto run = std::ranges::find_if(runs, [&](const FormerRun& run) { return run.event == event && run.begin <= now && now < run.end; });
    if (run == runs.end() || !TimeManager::HasInit()) return {};
    std::string record = std::move(run->record);
    runs.erase(run);
    DataController::SaveData(false);
    return record;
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
