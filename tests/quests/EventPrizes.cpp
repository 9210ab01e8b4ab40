#include "tests/quests/EventPrizes.h"

#include "game/core/Constants.h"
#include "runtime/base/Content.h"
#include "runtime/base/Json.h"

namespace {
constexpr double daysOfAMonth = 30, minutesADay = 1440;

struct Source {
    const char* text;
    const char* prizes;  // the member that lists them; none: the whole text
    double share;        // of all that is listed, what one player gets
    double days;         // until it comes again
};
constexpr Source sources[] = {
    {"ConfigSmashReward", "milestones", 1, daysOfAMonth},
    {"ConfigPearlReward", "milestones", 1, daysOfAMonth},
    {"ConfigEggMinerReward", "eggMinerConfigs", 1, daysOfAMonth},
    {"ConfigBrickBreakReward", "milestones", 1, daysOfAMonth},
    {"ConfigMergeValentineEntity", "entities", 2, daysOfAMonth},  // most pieces are taken more than once
    {"ConfigMergeFarmEntity", "entities", 2, daysOfAMonth},
    {"ConfigMergeBeachEntity", "entities", 2, daysOfAMonth},
    {"Config/ConfigCardCollection", "cardThemeRewards", 1, daysOfAMonth},
    {"Config/ConfigCardCollection", "finalReward", 1, daysOfAMonth},
    {"Config/EventGarden", "", 1, 42},  // three gardens, two weeks each
};

// The same for all events of the line, by the members that list their prizes.
constexpr std::pair<const char*, double> sharesOfTheLine[] = {
    {"milestones", 1},
    {"steps", 1},              // of a board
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

// Of the first line, until it begins anew.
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
    for (const Source& source : sources) {
        const Json text = Read(source.text);
        const Json& prizes = *source.prizes ? text[source.prizes] : text;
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
