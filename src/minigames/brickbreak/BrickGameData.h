// The record of a run of brick-break: the current wall, the eggs behind it, and the stock of hammers.
#pragma once

#include "minigames/kit/SaleTier.h"
#include "runtime/base/Math.h"

namespace BrickBreak {
// The number of hits that a brick still needs.
enum class BrickStateEnum { Broken, Damaged, Cracked, Intact };

struct BrickInfo {
    int state = 0;
    Vector2Int position;
    FIELDS(BrickInfo, state, position)
};

struct EggInfo {
    std::string id;
    int level = 0;  // kind of egg, from 1
    bool isCollected = false;
    std::vector<Vector2Int> bricksOverlay;  // cells of the bricks that still cover it
    FIELDS(EggInfo, id, level, isCollected, bricksOverlay)
};

struct BrickLevelInfo {
    int level = 0;  // 0: there is no wall yet
    int boardSize = 0;
    std::vector<BrickInfo> bricksInBoard;
    std::vector<EggInfo> eggsInLevel;

    bool IsLevelCompleted() const { return !eggsInLevel.empty() && std::ranges::all_of(eggsInLevel, &EggInfo::isCollected); }
    FIELDS(BrickLevelInfo, level, boardSize, bricksInBoard, eggsInLevel)
};

struct GameData : SaleRecord {
    int currentLevel = 1;  // the last level + 1 once the player has won
    BrickLevelInfo currentLevelState;
    int energyConsumed = 140;  // stock of hammers, as an amount of energy

    int Milestone() const { return currentLevel; }
    void Check() const {
        if (startTime < 0 || currentLevel < 1 || energyConsumed < 0 || saleTier < 0) throw WrongValueError("a value is out of range");
    }
    FIELDS(GameData, startTime, endTime, currentLevel, currentLevelState, energyConsumed, saleTier, respawnTimestamp, iapBought,
           claimedRewards, tutorialsCompleted, currentTutorial, isComplete, claimAllReward, hasShowEndUI, logValues)
};
}
