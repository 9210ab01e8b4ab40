#include "game/liveops/line/OpenInTurn.h"

#include "game/rewards/RewardTurns.h"
#include "game/shell/popups/QueueShowManager.h"

void OpenInTurn(std::string_view task, std::function<Handle<Popup>()> open) {
    const auto shown = std::make_shared<Handle<Popup>>();
    QueueShowManager::Instance()->Show(
        task, [shown, open = std::move(open)] { *shown = open(); },
        [shown] { return (!*shown || !(*shown)->IsActive()) && RewardTurns::IsIdle(); });
}
