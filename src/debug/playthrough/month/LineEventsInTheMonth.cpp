// The events of the line: each must begin and end, and give a prize.
#include "debug/playthrough/month/Month.h"
#include "game/core/MessageManager.h"
#include "game/liveops/leaderboard/LiveopsLeaderboardUI.h"
#include "game/liveops/milestones/LiveopsExploreUI.h"
#include "game/liveops/race/LiveopsRankingExpUI.h"
#include "game/save/island/CraftState.h"
#include "runtime/app/Sight.h"

namespace {
struct Seen {
    std::set<std::int64_t> endTimes;  // of its runs
    int prizes = 0;
};
std::map<std::string, Seen> seen;

Seen& Watch(const LineEvent& event) {
    Seen& known = seen[event.name];
    if (event.IsActive()) known.endTimes.insert(event.EndTime());
    return known;
}

template<class Event> std::string MissingOf() {
    const Seen& known = Watch(Event::Instance());
    if (known.endTimes.size() > 1 && known.prizes > 0) return "";
    return "began " + std::to_string(known.endTimes.size()) + " times, " + std::to_string(known.prizes) + " prizes";
}

template<class Event> std::string TalkOf() { return Event::Instance().IsActive() ? "ds_" + Event::Instance().name : ""; }

Routine Collect(Seen& known) {
    constexpr double secondsToFly = 4;
    const double end = Clock::GameSeconds() + secondsToFly;
    co_await Until([end] { return IsShown("RewardPanel") || Clock::GameSeconds() > end; });
    known.prizes += IsShown("RewardPanel");
    co_await Month::Tap("RewardPanel/Panel/Collect");
}

Routine ClimbLadder(MilestoneEvent& ladder, std::string icon, std::string popup) {
    Seen& known = Watch(ladder);
    if (!ladder.IsActive()) co_return;
    co_await Month::Tap(icon);
    while (ladder.CanClaim()) {
        const int before = ladder.Data()->currentMilestone;
        co_await Month::Tap(popup + "/Panel/Board/Ground/Next/Claim");
        co_await Collect(known);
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
    Seen& known = Watch(event);
    if (!event.IsActive()) co_return;
    co_await Month::Tap("LiveopsExploreIcon");
    for (const double end = Clock::GameSeconds() + walk; Clock::GameSeconds() < end;) co_await Collect(known);
}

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

template<class Event> struct LineGuest : MonthlyGuest {
    LineGuest(const char* name, Routine (*visit)())
        : MonthlyGuest({.name = name, .visit = visit, .missing = &MissingOf<Event>, .news = &TalkOf<Event>}) {}
};

const LineGuest<LiveopsExpController> stars("experience ladder", &CollectStars);
const LineGuest<LiveopsCraftingController> parcels("crafting ladder", &CollectParcels);
const LineGuest<LiveopsRankingExpController> boats("race", &DriveBoat);
const LineGuest<LiveopsExploreController> trail("treasure map", &FollowTrail);
const LineGuest<LiveopsLeaderboardController> spenders("level leaderboard", &LookAtBoard);
}
