#include "game/rewards/RewardPopupQueue.h"

#include "game/shell/popups/UIHolder.h"

namespace {
struct Turn {
    Handle<UIHolder> holder;  // empty after its scene was unloaded
    RewardPopupQueue::Opener open;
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

void RewardPopupQueue::Add(Opener open) {
    turns->waiting.push_back({UIHolder::Instance(), std::move(open)});
    OpenNextTurn();
}

void RewardPopupQueue::OnClosed(const Popup& popup) {
    if (turns->shown.Peek() != &popup) return;
    turns->shown = {};
    Routines::DelayInvoke(OpenNextTurn);  // later, because the next turn may belong to the popup that is being hidden now
}

bool RewardPopupQueue::IsIdle() {
    return !turns->shown && std::ranges::none_of(turns->waiting, [](const Turn& turn) { return bool(turn.holder); });
}
