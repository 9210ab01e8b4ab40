// The dice boards. The player rolls until no throw is left. Each board must start, end, and give the prize of a milestone.
#include "debug/playthrough/month/Month.h"
#include "game/core/Utils.h"
#include "game/events/boards/DiceBoardUI.h"
#include "game/events/boards/LiveopsDiceController.h"
#include "game/events/boards/LiveopsDiceNoelController.h"
#include "game/liveops/line/LineEventIcon.h"
#include "game/save/DataController.h"
#include "game/save/TimeManager.h"
#include "game/shell/kit/HudIcon.h"
#include "game/shell/popups/UIHolder.h"

namespace {
struct Plays {
    std::set<std::int64_t> endTimes;  // one for each run
    int throws = 0, prizes = 0;
};
std::map<std::string, Plays> plays;

// Closes the sale, which opens by itself once.
Routine CloseOffers() {
    co_await Seconds(1);
    UIHolder::Instance()->CloseAllPopups();
    co_await Seconds(1);
}

Routine PlayBoard(DiceEvent& board, std::string icon) {
    if (!board.IsActive() || !board.Icon()) co_return;
    Plays& known = plays[board.name];
    known.endTimes.insert(board.EndTime());
    const Subscription counting = board.onLevelUpMilestone.Listen([&known] { ++known.prizes; });
    board.Icon()->Get<HudIcon>()->BringIntoView();
    co_await Month::Tap(icon);
    co_await CloseOffers();
    while (DiceBoardUI::Current() && board.CanRoll()) {
        const int before = board.Data()->rollCount;
        co_await Month::Tap("Controls/Roll");
        if (!board.IsActive() || board.Data()->rollCount == before) break;
        ++known.throws;
        while (DiceBoardUI::Current() && !DiceBoardUI::Current()->IsAtRest()) co_await Month::Tap("RewardPanel/Panel/Collect");
    }
    if (DiceBoardUI::Current()) co_await Month::Tap("Controls/Home");
}

Routine PlayLagoon() { return PlayBoard(LiveopsDiceController::Instance(), "LiveopsDiceIcon"); }

// Buys every prize that the player can pay for, then plays.
Routine PlayWinter() {
    auto& board = LiveopsDiceNoelController::Instance();
    while (board.CanBuyAny())
        for (int reward = 0; board.CurrentStage() && reward < int(board.CurrentStage()->rewards.size()); ++reward)
            plays[board.name].prizes += bool(board.ClaimMilestone(reward));
    return PlayBoard(board, "LiveopsDiceNoelIcon");
}

std::string MissingAt(const DiceEvent& board) {
    const auto& [endTimes, throws, prizes] = plays[board.name];
    const bool hasEnded = std::ranges::any_of(endTimes, [](std::int64_t end) { return end < TimeManager::UnixTimeNow(); });
    if (hasEnded && throws > 0 && prizes > 0) return "";
    return "began " + std::to_string(endTimes.size()) + " times" + (hasEnded ? ", " : ", never ended, ") + std::to_string(throws) +
           " throws, " + std::to_string(prizes) + " milestones";
}

std::string TalkOf(const DiceEvent& board) { return board.IsActive() ? "ds_" + board.name : ""; }

const SimulatedFeature lagoonPlayer({.name = "board round the lagoon",
                                     .visit = &PlayLagoon,
                                     .missing = [] { return MissingAt(LiveopsDiceController::Instance()); },
                                     .news = [] { return TalkOf(LiveopsDiceController::Instance()); }});

// The board starts five days after the third garden, which may start late in the simulated weeks, or only after them.
std::string MissingInWinter() {
    const auto& board = LiveopsDiceNoelController::Instance();
    const auto& garden = DataController::Data().activeGardenEvent;
    constexpr std::int64_t sixDays = 6 * Utils::secondsADay;
    const bool isDue = garden && garden->id == 3 && TimeManager::UnixTimeNow() - garden->startTimeStamp > sixDays;
    const Plays& known = plays[board.name];
    const bool wasPlayed = known.throws > 0 && known.prizes > 0;
    return !known.endTimes.empty() ? (wasPlayed ? "" : MissingAt(board)) : isDue ? "never began" : "";
}

const SimulatedFeature winterPlayer({.name = "winter board", .visit = &PlayWinter, .missing = &MissingInWinter, .news = [] {
                                         return TalkOf(LiveopsDiceNoelController::Instance());
                                     }});
}
