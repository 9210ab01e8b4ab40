/*
 * Puts a popup into the queue and ends its turn when its handle is empty or inactive and
 * RewardPopupQueue is idle.
 */
#include "game/rewards/QueuePopup.h"

#include "game/rewards/RewardPopupQueue.h"
#include "game/shell/popups/QueueShowManager.h"

void QueuePopup(std::string_view task, std::function<Handle<Popup>()> open) {
    const auto shown = std::make_shared<Handle<Popup>>();
    const auto hasLeft = [shown] { return (!*shown || !(*shown)->IsActive()) && RewardPopupQueue::IsIdle(); };
    QueueShowManager::Instance()->Show(task, [shown, open = std::move(open)] { *shown = open(); }, hasLeft);
}
