// The one way to hand out rewards. Take the price and set the mark in the same call as one of these:
//
//     Rewards::Grant({items, "daily_reward"}, button);            at the tap
//     RewardPanel::Show({items, "tribal_order"}, onClose);        when a popup closes; or PopupGift::Init
//     batch = Rewards::Owe({items, "wheel"});                     when a show of your own ends,
//     Rewards::Pay(batch, wheel);                                 ... with this
//
// What is owed is in the save at once and is paid once: by Pay, or else when the next island stands.
#pragma once

#include "game/save/player/DataWrapperReward.h"
#include "runtime/scene/SceneObject.h"

class Rewards {
public:
    // Adds, logs and saves. Experience, garden points and garden objects go where they belong.
    static void Give(const Reward& reward);
    // The same, and the icons fly from something on the island or in the interface.
    static void Grant(const Reward& reward, const SceneObject& from);

    [[nodiscard]] static RewardBatch Owe(const Reward& reward) { return DataWrapperReward::Owe(reward); }
    static RewardBatch Owed(std::string_view source) { return DataWrapperReward::GetLatest(source); }
    // False, and nothing happens, when it is not owed any more.
    static bool Pay(const RewardBatch& batch);
    static bool Pay(const RewardBatch& batch, const SceneObject& from);

    // Only the show, for what is the player's already.
    static void Fly(const std::vector<CountObject>& items, const SceneObject& from);
};
