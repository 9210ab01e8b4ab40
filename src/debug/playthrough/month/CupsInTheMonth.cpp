// The leaderboards of the backend ("cups"), and the mini events (short discounts).
#include "debug/playthrough/month/Month.h"
#include "game/liveops/backend/LeaderboardController.h"
#include "game/save/events/DataWrapperMiniEvent.h"

namespace {
std::set<std::string> begun, discounts;

Routine CompeteForCups() {
    for (const auto& event : std::vector(LeaderboardController::All())) {
        const std::string name = event->Data.eventName;
        begun.insert(name);
        co_await Month::Tap("LeaderboardIcon_" + name);
        co_await Month::Tap("LeaderboardPanel_" + name + "/Panel/Board/Ground/Welcome/Go");
        if (event->HasMilestoneToClaim())
            co_await Month::Tap("LeaderboardPanel_" + name + "/Panel/Board/Ground/Standings/Prizes/Milestone");
        co_await Month::Tap("LeaderboardPanel_" + name + "/Panel/Close");
    }
}

std::string MissingCups() {
    constexpr std::size_t all = 3;
    const std::size_t running = LeaderboardController::All().size();
    return begun.size() == all && running == 0 ? ""
                                               : std::to_string(begun.size()) + " began, " + std::to_string(running) + " have not ended";
}

std::string PanelOfCup() {
    const auto& cups = LeaderboardController::All();
    return cups.empty() ? "" : "LeaderboardPanel_" + cups.front()->Data.eventName;
}

Routine NoteDiscount() {
    if (const std::string& id = DataWrapperMiniEvent::CurrentEventId(); !id.empty()) discounts.insert(id);
    co_return;
}

// The sixth one, double points, comes only if its turn falls into the days of the third garden.
std::string MissingDiscounts() {
    constexpr std::size_t ofEverybody = 5;
    return discounts.size() >= ofEverybody ? "" : "only " + std::to_string(discounts.size()) + " of them appeared";
}

const SimulatedFeature competitor({.name = "cups", .visit = &CompeteForCups, .missing = &MissingCups, .news = &PanelOfCup});
// Without `news`, because these offers last only an hour or two: a player who comes once a day may miss some.
const SimulatedFeature bargainer({.name = "mini events", .visit = &NoteDiscount, .missing = &MissingDiscounts});
}
