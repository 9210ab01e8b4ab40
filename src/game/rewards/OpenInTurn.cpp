/*
 * Queues a popup whose handle is shared by the task that opens it and the test that ends its turn,
 * which also needs RewardTurns to be idle.
 */
#include "game/rewards/OpenInTurn.h"

#include "game/rewards/RewardTurns.h"
#include "game/shell/popups/QueueShowManager.h"

void OpenInTurn(std::string_view task, std::function<Handle<Popup>()> open) {
    const auto shown = std::make_shared<Handle<Popup>>();
    const auto hasLeft = [shown] { return (!*shown || !(*shown)->IsActive()) && RewardTurns::IsIdle(); };
    QueueShowManager::Instance()->Show(task, [shown, open = std::move(open)] { *shown = open(); }, hasLeft);
}
