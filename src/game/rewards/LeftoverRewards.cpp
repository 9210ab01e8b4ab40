/*
 * Collects the pending rewards once at creation, leaves out those that wait for a tap, and pays
 * the rest after the map has loaded.
 */
#include "game/rewards/LeftoverRewards.h"

#include "game/core/MessageManager.h"
#include "game/rewards/Rewards.h"

REGISTER(LeftoverRewards)

void LeftoverRewards::OnCreated() {
    leftovers = DataWrapperReward::GetAllPending();
    std::erase_if(leftovers, [](const auto& batch) { return batch->waitsForTap; });
    MessageManager::AddSubscriber(QenMessageType::OnDoneLoadMap, this);
}

void LeftoverRewards::HandleMessage(const Message&) {
    DelayInvoke([this] {
        // The list is emptied by the exchange, so a further message does not pay the same batches
        // again.
        for (const auto& batch : std::exchange(leftovers, {})) Rewards::Pay(batch, Object());
    });
}
