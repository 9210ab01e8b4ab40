// Pays what was still owed when the game ended or the player sailed off, once the island stands and its quests listen.
#pragma once

#include "game/core/IMessageHandle.h"
#include "game/save/player/DataWrapperReward.h"
#include "runtime/scene/Component.h"

class LeftoverRewards : public Component, public IMessageHandle {
public:
    void OnCreated() override;
    void HandleMessage(const Message& message) override;

    static constexpr int creationOrder = -40;  // what is earned from here on has a popup or a show of its own

private:
    RecordList<PendingReward> leftovers;
    DESCRIBE(LeftoverRewards, Component)
};
