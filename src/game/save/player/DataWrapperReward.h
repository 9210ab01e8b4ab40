// The rewards that the game owes the player. Features go through game/rewards/Rewards.h.
#pragma once

#include "game/save/RecordList.h"
#include "game/save/player/Reward.h"

using RewardBatch = Record<PendingReward>;

class DataWrapperReward {
public:
    static RewardBatch Owe(const Reward& reward);
    // Strikes it from the list. False when it is not owed: paid already, or of a record that was replaced.
    static bool Take(const RewardBatch& batch);
    static RecordList<PendingReward> GetAllPending();  // the oldest first
    static RewardBatch GetLatest(std::string_view source);

    // Should the running tutorial begin again, what came from outside meanwhile is owed there, too.
    static void KeepOverTutorial(const Reward& reward);
};
