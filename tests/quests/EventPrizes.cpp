#include "tests/quests/EventPrizes.h"

#include "game/core/Constants.h"
#include "minigames/EditionRows.h"
#include "runtime/base/Content.h"
#include "runtime/base/Json.h"

namespace {
constexpr double daysOfAMonth = 30, minutesADay = 1440;

struct Source {
    std::string text, prizes;  // `prizes`: the member that lists the prizes; empty: the whole text
    double share;              // of the listed prizes that one player gets
    double days;               // until the event repeats
};

std::vector<Source> Sources() {
    std::vector<Source> sources{{"Config/ConfigCardCollection", "cardThemeRewards", 1, daysOfAMonth},
                                {"Config/ConfigCardCollection", "finalReward", 1, daysOfAMonth},
                                {"Config/EventGarden", "", 1, 42}};  // three gardens, two weeks each
    for (const SmashRow& row : smashRows) sources.push_back({row.rewards.text, "milestones", 1, daysOfAMonth});
    for (const BrickRow& row : brickRows) sources.push_back({row.rewards.text, "milestones", 1, daysOfAMonth});
    for (const MinerRow& row : minerRows) sources.push_back({row.rewards.text, "eggMinerConfigs", 1, daysOfAMonth});
    for (const MergeRow& row : mergeRows)
        sources.push_back({row.entities.text, "entities", 2, daysOfAMonth});  // most pieces are collected more than once
    return sources;
}

// Shares for all events of the line, by the member that lists their prizes.
constexpr std::pair<const char*, double> sharesOfTheLine[] = {
    {"milestones", 1},
    {"steps", 1},              // of a dice board
    {"ranks", 1.0 / 30},       // one of three places in one of ten ranks
    {"rewardDatas", 1.0 / 5},  // one of five groups of places
};

Json Read(const std::string& text) { return Json::Parse(*Content::Read("texts/" + text + ".json")); }

std::int64_t CountIn(const Json& prizes, std::string_view item) {
    std::int64_t count = prizes["id"].AsText() == item ? prizes["count"].AsInt() : 0;
    for (const auto& [name, member] : prizes.Members()) count += CountIn(member, item);
    for (const Json& one : prizes.Items()) count += CountIn(one, item);
    return count;
}

// Average per day over one rotation of the first line.
double OfADayOnTheLine(std::string_view item) {
    double minutes = 0, count = 0;
    const Json lines = Read("Config/ConfigLoopLiveops");
    for (const Json& turn : lines.Items().front()["events"].Items()) {
        const Json event = Read("Config/ConfigLiveops/" + turn["id"].AsText());
        minutes += turn["delay"].AsDouble() + event["duration"].AsDouble();
        for (const auto& [prizes, share] : sharesOfTheLine) count += share * double(CountIn(event[prizes], item));
    }
    return count * minutesADay / minutes;
}

int OfADay(std::string_view item) {
    double count = OfADayOnTheLine(item);
    for (const Source& source : Sources()) {
        const Json text = Read(source.text);
        const Json& prizes = source.prizes.empty() ? text : text[source.prizes];
        count += source.share * double(CountIn(prizes, item)) / source.days;
    }
    return int(count);
}
}

const std::vector<CountObject>& EventPrizesOfADay() {
    static const std::vector<CountObject> prizes{{std::string(Constants::ID::ENERGY_ID), OfADay(Constants::ID::ENERGY_ID)},
                                                 {std::string(Constants::ID::GEM_ID), OfADay(Constants::ID::GEM_ID)}};
    return prizes;
}
