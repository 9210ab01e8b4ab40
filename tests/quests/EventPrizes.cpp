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
    double days;         // until it comes again; 0: with the line of events
};
constexpr Source sources[] = {
    {"Config/ConfigLiveops/liveops_exp", "milestones", 1, 0},
    {"Config/ConfigLiveops/liveops_craft", "milestones", 1, 0},
    {"Config/ConfigLiveops/liveops_explore", "milestones", 1, 0},
    {"Config/ConfigLiveops/liveops_dice", "milestones", 1, 0},
    {"Config/ConfigLiveops/liveops_dice", "steps", 1, 0},
    {"Config/ConfigLiveops/liveops_ranking_exp", "ranks", 1.0 / 30, 0},             // one of three places in one of ten ranks
    {"Config/ConfigLiveops/liveops_leaderboard_level", "rewardDatas", 1.0 / 5, 0},  // one of five groups of places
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

Json Read(const std::string& text) { return Json::Parse(*Content::Read("texts/" + text + ".json")); }

std::int64_t CountIn(const Json& prizes, std::string_view item) {
    std::int64_t count = prizes["id"].AsText() == item ? prizes["count"].AsInt() : 0;
    for (const auto& [name, member] : prizes.Members()) count += CountIn(member, item);
    for (const Json& one : prizes.Items()) count += CountIn(one, item);
    return count;
}

// Until the first line of events begins anew.
double DaysOfTheLine() {
    double minutes = 0;
    const Json lines = Read("Config/ConfigLoopLiveops");
    for (const Json& event : lines.Items().front()["events"].Items())
        minutes += event["delay"].AsDouble() + Read("Config/ConfigLiveops/" + event["id"].AsText())["duration"].AsDouble();
    return minutes / minutesADay;
}

int OfADay(std::string_view item) {
    double count = 0;
    for (const Source& source : sources) {
        const Json text = Read(source.text);
        const Json& prizes = *source.prizes ? text[source.prizes] : text;
        count += source.share * double(CountIn(prizes, item)) / (source.days > 0 ? source.days : DaysOfTheLine());
    }
    return int(count);
}
}

const std::vector<CountObject>& EventPrizesOfADay() {
    static const std::vector<CountObject> prizes{{std::string(Constants::ID::ENERGY_ID), OfADay(Constants::ID::ENERGY_ID)},
                                                 {std::string(Constants::ID::GEM_ID), OfADay(Constants::ID::GEM_ID)}};
    return prizes;
}
