// The player's lighthouse points, and which of its milestones and recipes they have brought. Positions are those of the
// catalogue, which may have changed since the save wrote its own list of milestones.
#pragma once

#include "game/save/BaseDataWrapper.h"
#include "game/save/GameData.h"

class DataWrapperLighthouse : public BaseDataWrapper {
public:
    static constexpr int noMilestone = 99;

    void Initialize(GameData& gameData) override;

    static int& LighthousePoint();
    static int& ItemUnlock();             // the position of the last recipe that is open
    static int& LastMilestoneRewarded();  // its points

    static const std::vector<int>& GetUnlockRewardList();
    static bool HasRewardedUnlock(int index);
    static void AddUnlockRewardToList(int index);

    // The first that so many points have not passed.
    static int GetCurrentMilestoneIndex(int points = LighthousePoint());
    // The first that has not paid.
    static int GetNextMilestoneIndex(int lastRewarded = LastMilestoneRewarded());
};
