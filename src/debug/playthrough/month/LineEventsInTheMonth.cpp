// The events that follow one another in a line. Each must start, end, and give a prize.
#include "debug/playthrough/month/Month.h"
#include "game/catalog/events/LiveopsConfigManager.h"
#include "game/core/MessageManager.h"
#include "game/liveops/leaderboard/LiveopsLeaderboardUI.h"
#include "game/liveops/line/LiveopsMetaController.h"
#include "game/liveops/milestones/LiveopsExploreUI.h"
#include "game/liveops/race/LiveopsRankingExpUI.h"
#include "game/save/island/CraftState.h"
#include "runtime/app/ObjectQueries.h"

namespace {
struct Seen {
    std::set<std::int64_t> endTimes;  // one for each run
    int prizes = 0;
};
std::map<std::string, Seen> seen;

Seen& Watch(const LineEvent& event) {
    Seen& known = seen[event.name];
    if (event.IsActive()) known.endTimes.insert(event.EndTime());
    return known;
}

std::string Missing(const LineEvent& event) {
    const Seen& known = Watch(event);
    if (known.endTimes.size() > 1 && known.prizes > 0) return "";
    return "began " + std::to_string(known.endTimes.size()) + " times, " + std::to_string(known.prizes) + " prizes";
}

std::string Talk(const LineEvent& event) { return event.IsActive() ? "ds_" + event.name : ""; }

Routine Collect(Seen& known) {
    constexpr double secondsToFly = 4;
    const double end = Clock::GameSeconds() + secondsToFly;
    co_await Until([end] { return IsShown("RewardPanel") || Clock::GameSeconds() > end; });
    known.prizes += IsShown("RewardPanel");
    co_await Month::Tap("RewardPanel/Panel/Collect");
}

// --- Events with a ladder of prizes ---

std::vector<MilestoneEvent*> Ladders() {
    std::vector<MilestoneEvent*> ladders;
    for (const Found<LiveopsLine>& line : LiveopsConfigManager::GetAllLines())
        for (const LiveopsDelay& event : line->events)
            if (const auto ladder = dynamic_cast<MilestoneEvent*>(LiveopsMetaController::GetEventById(event.id))) ladders.push_back(ladder);
    return ladders;
}

Routine Claim(MilestoneEvent& ladder, std::string popup) {
    while (ladder.CanClaim()) {
        const int before = ladder.Data()->currentMilestone;
        co_await Month::Tap(popup + "/Panel/Board/Ground/Next/Way/Claim");
        co_await Collect(Watch(ladder));
        if (ladder.IsActive() && ladder.Data()->currentMilestone == before) break;
    }
}

Routine FollowTrail(MilestoneEvent& ladder) {
    constexpr double walk = 25;
    for (const double end = Clock::GameSeconds() + walk; Clock::GameSeconds() < end;) co_await Collect(Watch(ladder));
}

Routine ClimbLadders() {
    constexpr int craftsAVisit = 6;
    for (int i = 0; i < craftsAVisit; ++i)
        MessageManager::SendMessage({QenMessageType::OnCollectToolCraft, std::make_shared<CraftState>("t_02")});
    for (MilestoneEvent* ladder : Ladders()) {
        Watch(*ladder);
        if (!ladder->IsActive() || !ladder->Icon()) continue;
        co_await Month::Tap(ladder->Icon()->Object().name);
        const Handle<Popup> popup = ladder->Icon()->OpenedPopup();
        if (LiveopsExploreUI::IsShowing()) co_await FollowTrail(*ladder);
        else if (popup) co_await Claim(*ladder, popup->Object().name);
    }
}

std::string MissingOnLadders() {
    std::string missing;
    for (const MilestoneEvent* ladder : Ladders())
        if (const std::string lack = Missing(*ladder); !lack.empty()) missing += (missing.empty() ? "" : "; ") + ladder->name + " " + lack;
    return missing;
}

std::string NewsOfMilestones() {
    std::string talk;
    for (const MilestoneEvent* ladder : Ladders()) talk += Talk(*ladder);  // only one is active at a time
    return talk;
}

const SimulatedFeature climber(
    {.name = "ladders of prizes", .visit = &ClimbLadders, .missing = &MissingOnLadders, .news = &NewsOfMilestones});

// --- Race and leaderboard ---

Routine DriveBoat() {
    LiveopsRankingExpController& event = LiveopsRankingExpController::Instance();
    Seen& known = Watch(event);
    if (!event.IsActive()) co_return;
    co_await Month::Tap("LiveopsRankingExpIcon");
    co_await Month::Tap("Pages/Result/Go");
    co_await Collect(known);
    co_await Month::Tap("Pages/NewRace/Go");
}

Routine LookAtBoard() {
    const LiveopsLeaderboardController& event = LiveopsLeaderboardController::Instance();
    Watch(event).prizes += bool(event.LastResult().prize);
    if (event.IsActive()) co_await Month::Tap("LiveopsLeaderboardLevelIcon");
}

template<class Event> struct LineFeature : SimulatedFeature {
    LineFeature(const char* name, Routine (*visit)())
        : SimulatedFeature({.name = name,
                            .visit = visit,
                            .missing = [] { return Missing(Event::Instance()); },
                            .news = [] { return Talk(Event::Instance()); }}) {}
};

const LineFeature<LiveopsRankingExpController> boats("race", &DriveBoat);
const LineFeature<LiveopsLeaderboardController> spenders("level leaderboard", &LookAtBoard);
}
