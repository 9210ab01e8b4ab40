// The player's run of brick-break: the wall as it stands, the eggs behind it, and the hammers in store.
#pragma once

#include "minigames/kit/SaleTier.h"
#include "runtime/base/Math.h"

namespace BrickBreak {
// How many hits a brick still takes.
enum class BrickStateEnum { Broken, Damaged, Cracked, Intact };

struct BrickInfo {
    int state = 0;
    Vector2Int position;
    FIELDS(BrickInfo, state, position)
};

struct EggInfo {
    std::string id;
    int level = 0;  // its kind
    bool isCollected = false;
    std::vector<Vector2Int> bricksOverlay;  // that still cover it
    FIELDS(EggInfo, id, level, isCollected, bricksOverlay)
};

struct BrickLevelInfo {
    int level = 0;  // 0: none has been dealt
    int boardSize = 0;
    std::vector<BrickInfo> bricksInBoard;
    std::vector<EggInfo> eggsInLevel;

    bool IsLevelCompleted() const { return !eggsInLevel.empty() && std::ranges::all_of(eggsInLevel, &EggInfo::isCollected); }
    FIELDS(BrickLevelInfo, level, boardSize, bricksInBoard, eggsInLevel)
};

struct GameData : SaleRecord {
    int currentLevel = 1;  // one more than the last level: won
    BrickLevelInfo currentLevelState;
    int energyConsumed = 140;  // hammers in store, counted in energy

    int Milestone() const { return currentLevel; }
    void Check() const {
        if (startTime < 0 || currentLevel < 1 || energyConsumed < 0 || saleTier < 0) throw WrongValueError("it is no run of this game");
    }
    FIELDS(GameData, startTime, endTime, currentLevel, currentLevelState, energyConsumed, saleTier, respawnTimestamp, iapBought,
           claimedRewards, tutorialsCompleted, currentTutorial, isComplete, claimAllReward, hasShowEndUI, logValues)
};
}
