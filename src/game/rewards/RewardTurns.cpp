#include "game/rewards/RewardTurns.h"

#include "game/shell/popups/UIHolder.h"

namespace {
struct Turn {
    Handle<UIHolder> holder;  // empty after its scene was unloaded
    RewardTurns::Opener open;
};
struct Turns {
    Handle<Popup> shown;
    std::deque<Turn> waiting;
};
PerRun<Turns> turns;

void OpenNextTurn() {
    while (!turns->shown && !turns->waiting.empty()) {
        const Turn turn = std::move(turns->waiting.front());
        turns->waiting.pop_front();
        if (turn.holder) turns->shown = turn.open();
    }
}
}

void RewardTurns::Take(Opener open) {
    turns->waiting.push_back({UIHolder::Instance(), std::move(open)});
    OpenNextTurn();
}

void RewardTurns::Pass(const Popup& popup) {
    if (turns->shown.Peek() != &popup) return;
    turns->shown = {};
    Routines::DelayInvoke(OpenNextTurn);  // later, because the next turn may belong to the popup that is being hidden now
}

bool RewardTurns::IsIdle() {
    return !turns->shown && std::ranges::none_of(turns->waiting, [](const Turn& turn) { return bool(turn.holder); });
}
