// The record of a run in the egg mine.
#pragma once

#include "minigames/eggminer/MinerConfig.h"

struct MinerGameData : SaleRecord {
    int energyConsumed = 300;      // stock of hooks, as an amount of energy
    int hook = 1;                  // not used, but part of the file
    int level = 1;                 // 21 after the last level
    int currentPoint = 0;          // in the current level
    std::string levelcurrentData;  // what is left in the earth, in the text format of levels; empty: everything

    int Milestone() const { return level; }
    void Check() const {
        if (startTime < 0 || energyConsumed < 0 || saleTier < 0 || level < 1 || level > EggsMiner::levels + 1 || currentPoint < 0)
            throw WrongValueError("a value is out of range");
    }
    FIELDS(MinerGameData, startTime, endTime, energyConsumed, saleTier, respawnTimestamp, iapBought, hook, level, currentPoint,
           levelcurrentData, claimedRewards, tutorialsCompleted, currentTutorial, isComplete, claimAllReward, hasShowEndUI, logValues)
};
