// The player's run in the egg mine.
#pragma once

#include "minigames/eggminer/MinerConfig.h"

struct MinerGameData : SaleRecord {
    int energyConsumed = 300;      // hooks in store, counted in energy
    int hook = 1;                  // stands in the file, and nobody reads it
    int level = 1;                 // 21 once all are done
    int currentPoint = 0;          // of this level
    std::string levelcurrentData;  // what still lies in the earth, as levels are written; empty: all of it

    int Milestone() const { return level; }
    void Check() const {
        if (startTime < 0 || energyConsumed < 0 || saleTier < 0 || level < 1 || level > EggsMiner::levels + 1 || currentPoint < 0)
            throw WrongValueError("it is no run of this game");
    }
    FIELDS(MinerGameData, startTime, endTime, energyConsumed, saleTier, respawnTimestamp, iapBought, hook, level, currentPoint,
           levelcurrentData, claimedRewards, tutorialsCompleted, currentTutorial, isComplete, claimAllReward, hasShowEndUI, logValues)
};
