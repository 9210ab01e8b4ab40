#include "game/liveops/line/OpenInTurn.h"

#include "game/rewards/RewardTurns.h"
#include "game/shell/popups/QueueShowManager.h"

namespace {
// What to do at its turn, and whether that is over.
std::pair<std::function<void()>, QueueCommand::IsComplete> TurnOf(std::function<Handle<Popup>()> open, std::function<bool()> isOver) {
    const auto shown = std::make_shared<Handle<Popup>>();
    return {[shown, open = std::move(open)] { *shown = open(); },
            [shown, isOver = std::move(isOver)] {
                return (!*shown || !(*shown)->IsActive()) && RewardTurns::IsIdle() && (!isOver || isOver());
            }};
}
}

void OpenInTurn(std::string_view task, std::function<Handle<Popup>()> open, std::function<bool()> isOver) {
    const auto [show, hasLeft] = TurnOf(std::move(open), std::move(isOver));
    QueueShowManager::Instance()->Show(task, show, hasLeft);
}

void OpenInLastTurn(std::string_view task, std::function<Handle<Popup>()> open) {
    const auto [show, hasLeft] = TurnOf(std::move(open), {});
    QueueShowManager::Instance()->ShowLast(task, show, hasLeft);
}
