// Gives rewards to the player. Take the price and mark the reward as claimed in the same call as one of these:
//
//     Rewards::Grant({items, "daily_reward"}, button);            given at once
//     RewardPanel::Show({items, "tribal_order"}, onClose);        paid when the popup closes; also PopupGift::Init
//     batch = Rewards::AddPending({items, "wheel"});              saved as pending, and paid
//     Rewards::Pay(batch, wheel);                                 ... when your own animation ends
//
// Pending rewards are part of the save, and paid exactly once: by Pay, or otherwise when the next island is loaded.
#pragma once

#include "game/save/player/DataWrapperReward.h"
#include "runtime/scene/SceneObject.h"

class Rewards {
public:
    // Adds the items, logs and saves them. Also handles experience, garden objects and garden points. Without a running garden
    // event, garden points are lost.
    static void Give(const Reward& reward);
    // Like Give, and lets the icons fly from an object on the island or in the UI.
    static void Grant(const Reward& reward, const SceneObject& from);

    [[nodiscard]] static RewardBatch AddPending(const Reward& reward) { return DataWrapperReward::AddPending(reward); }
    static RewardBatch GetPending(std::string_view source) { return DataWrapperReward::GetLatest(source); }
    // Returns false and does nothing if the batch is not pending any more.
    static bool Pay(const RewardBatch& batch);
    static bool Pay(const RewardBatch& batch, const SceneObject& from);

    // Only lets the icons fly, for items that the player already has.
    static void Fly(const std::vector<CountObject>& items, const SceneObject& from);
};
