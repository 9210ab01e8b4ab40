// Pays the rewards that were still pending when the game ended or the player left the previous island, except those that
// wait for a tap (PendingReward). Waits until the island is loaded, so that its quests count them.
#pragma once

#include "game/core/IMessageHandle.h"
#include "game/save/player/DataWrapperReward.h"
#include "runtime/scene/Component.h"

class LeftoverRewards : public Component, public IMessageHandle {
public:
    void OnCreated() override;
    void HandleMessage(const Message& message) override;

    static constexpr int creationOrder = -40;  // created early, because rewards earned from then on are paid by their own popups

private:
    RecordList<PendingReward> leftovers;
    DESCRIBE(LeftoverRewards, Component)
};
