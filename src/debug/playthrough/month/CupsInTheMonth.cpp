// The backend's cups, and the short discounts.
#include "debug/playthrough/month/Month.h"
#include "game/liveops/backend/LeaderboardController.h"
#include "game/save/events/DataWrapperMiniEvent.h"
#include "runtime/scene/Scene.h"

namespace {
struct Cups {
    bool listens = false;
    std::set<std::string> begun, ended;
};
PerRun<Cups> cups;
PerRun<std::set<std::string>> discounts;

Routine CompeteForCups() {
    if (!std::exchange(cups->listens, true)) {
        LeaderboardController::onActivate->Add(&Routines::SurvivingHolder(),
                                               [](LeaderBoardInstance& event) { cups->begun.insert(event.Data.eventName); });
        LeaderboardController::onComplete->Add(&Routines::SurvivingHolder(),
                                               [](const LeaderBoardRewardPanelData& result) { cups->ended.insert(result.eventName); });
    }
    for (const auto& event : std::vector(LeaderboardController::All())) {
        const std::string name = event->Data.eventName;
        co_await Month::Tap("LeaderboardIcon_" + name);
        co_await Month::Tap("LeaderboardPanel_" + name + "/Panel/Board/Ground/Welcome/Go");
        if (event->HasMilestoneToClaim())
            co_await Month::Tap("LeaderboardPanel_" + name + "/Panel/Board/Ground/Standings/Prizes/Milestone");
        co_await Month::Tap("LeaderboardPanel_" + name + "/Panel/Close");
    }
}

std::string MissingCups() {
    constexpr std::size_t all = 3;
    return cups->begun.size() == all && cups->ended.size() == all
               ? ""
               : std::to_string(cups->begun.size()) + " began, " + std::to_string(cups->ended.size()) + " ended";
}

Routine NoteDiscount() {
    if (const std::string& id = DataWrapperMiniEvent::CurrentEventId(); !id.empty()) discounts->insert(id);
    co_return;
}

// The double points come only when their turn falls into the days of the third garden.
std::string MissingDiscounts() {
    constexpr std::size_t ofEverybody = 5;
    return discounts->size() >= ofEverybody ? "" : "only " + std::to_string(discounts->size()) + " of them came";
}

const MonthlyGuest competitor("cups", &CompeteForCups, &MissingCups);
const MonthlyGuest bargainer("mini events", &NoteDiscount, &MissingDiscounts);
}
