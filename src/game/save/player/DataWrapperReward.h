// Pending rewards: the player has earned them, but they have not been paid out yet. Features use game/rewards/Rewards.h.
#pragma once

#include "game/save/RecordList.h"
#include "game/save/player/Reward.h"

using RewardBatch = Record<PendingReward>;

class DataWrapperReward {
public:
    static RewardBatch AddPending(const Reward& reward);
    // Removes the batch from the list. Returns false if it is not pending: already paid, or part of a record that was replaced.
    static bool Take(const RewardBatch& batch);
    static RecordList<PendingReward> GetAllPending();  // the oldest first
    static RewardBatch GetLatest(std::string_view source);

    // Adds a reward from outside of the game to a running tutorial's snapshot, so that it is not lost if the tutorial begins again.
    static void AddToTutorialSnapshot(const Reward& reward);
};
