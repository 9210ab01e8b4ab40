// The player's lighthouse points, and the milestones and recipes reached with them. Indexes refer to the catalogue, which may have changed
// since the save stored its own list of milestones.
#pragma once

#include "game/save/BaseDataWrapper.h"
#include "game/save/GameData.h"

class DataWrapperLighthouse : public BaseDataWrapper {
public:
    static constexpr int noMilestone = 99;

    void Initialize(GameData& gameData) override;

    static int& LighthousePoint();
    static int& ItemUnlock();             // index of the last unlocked recipe
    static int& LastMilestoneRewarded();  // points of the last rewarded milestone

    static const std::vector<int>& GetUnlockRewardList();
    static bool HasRewardedUnlock(int index);
    static void AddUnlockRewardToList(int index);

    // Returns the index of the first milestone that needs at least this many points, or noMilestone.
    static int GetCurrentMilestoneIndex(int points = LighthousePoint());
    // Returns the index of the first milestone whose reward has not been given, or noMilestone.
    static int GetNextMilestoneIndex(int lastRewarded = LastMilestoneRewarded());
};
