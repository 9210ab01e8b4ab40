// The events of the line: each must begin and end, and give a prize.
#include "debug/playthrough/month/Month.h"
#include "game/core/MessageManager.h"
#include "game/liveops/leaderboard/LiveopsLeaderboardUI.h"
#include "game/liveops/milestones/LiveopsExploreUI.h"
#include "game/liveops/race/LiveopsRankingExpUI.h"
#include "game/save/island/CraftState.h"

namespace {
struct Seen {
    bool listens = false;
    int starts = 0, ends = 0;
};
PerRun<std::map<std::string, Seen>> seen;

void Watch(LineEvent& event) {
    Seen& known = (*seen)[event.name];
    if (std::exchange(known.listens, true)) return;
    known.starts += event.IsActive();
    event.onStartEvent.Add(&event, [&known] { ++known.starts; });
    event.onEndEvent.Add(&event, [&known] { ++known.ends; });
}

std::string Missing(const LineEvent& event) {
    const Seen& known = (*seen)[event.name];
    if (known.starts < 2 || known.ends < 1) return "began " + std::to_string(known.starts) + " times, ended " + std::to_string(known.ends);
    return "";
}

template<class Event> std::string MissingOf() { return Missing(Event::Instance()); }

Routine ClimbLadder(MilestoneEvent& ladder, std::string icon, std::string popup) {
    Watch(ladder);
    if (!ladder.IsActive()) co_return;
    co_await Month::Tap(icon);
    while (ladder.CanClaim()) {
        const int before = ladder.Data()->currentMilestone;
        co_await Month::Tap(popup + "/Panel/Board/Ground/Next/Claim");
        co_await Month::Tap("RewardPanel/Panel/Collect");
        if (ladder.IsActive() && ladder.Data()->currentMilestone == before) break;
    }
}

Routine CollectStars() { return ClimbLadder(LiveopsExpController::Instance(), "LiveopsExpIcon", "LiveopsExpUI"); }

Routine CollectParcels() {
    constexpr int craftsAVisit = 6;
    for (int i = 0; i < craftsAVisit; ++i)
        MessageManager::SendMessage({QenMessageType::OnCollectToolCraft, std::make_shared<CraftState>("t_02")});
    return ClimbLadder(LiveopsCraftingController::Instance(), "LiveopsCraftingIcon", "LiveopsCraftingUI");
}

Routine FollowTrail() {
    constexpr double walk = 25;
    LiveopsExploreController& event = LiveopsExploreController::Instance();
    Watch(event);
    if (!event.IsActive()) co_return;
    co_await Month::Tap("LiveopsExploreIcon");
    for (const double end = Clock::GameSeconds() + walk; Clock::GameSeconds() < end;) co_await Month::Tap("RewardPanel/Panel/Collect");
}

Routine DriveBoat() {
    LiveopsRankingExpController& event = LiveopsRankingExpController::Instance();
    Watch(event);
    if (!event.IsActive()) co_return;
    co_await Month::Tap("LiveopsRankingExpIcon");
    co_await Month::Tap("Pages/Result/Go");
    co_await Month::Tap("RewardPanel/Panel/Collect");
    co_await Month::Tap("Pages/NewRace/Go");
}

Routine LookAtBoard() {
    Watch(LiveopsLeaderboardController::Instance());
    if (LiveopsLeaderboardController::Instance().IsActive()) co_await Month::Tap("LiveopsLeaderboardLevelIcon");
}

const MonthlyGuest stars("experience ladder", &CollectStars, &MissingOf<LiveopsExpController>);
const MonthlyGuest parcels("crafting ladder", &CollectParcels, &MissingOf<LiveopsCraftingController>);
const MonthlyGuest boats("race", &DriveBoat, &MissingOf<LiveopsRankingExpController>);
const MonthlyGuest trail("treasure map", &FollowTrail, &MissingOf<LiveopsExploreController>);
const MonthlyGuest spenders("level leaderboard", &LookAtBoard, &MissingOf<LiveopsLeaderboardController>);
}
