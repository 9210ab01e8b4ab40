#include "game/liveops/line/OpenInTurn.h"

#include "game/rewards/RewardTurns.h"
#include "game/shell/popups/QueueShowManager.h"

void OpenInTurn(std::string_view task, std::function<Handle<Popup>()> open, std::function<bool()> isOver) {
    const auto shown = std::make_shared<Handle<Popup>>();
    QueueShowManager::Instance()->Show(
        task, [shown, open = std::move(open)] { *shown = open(); },
        [shown, isOver = std::move(isOver)] {
            return (!*shown || !(*shown)->IsActive()) && RewardTurns::IsIdle() && (!isOver || isOver());
        });
}
