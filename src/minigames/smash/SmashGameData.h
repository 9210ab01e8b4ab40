// The record of a run of Smash, in any edition.
#pragma once

#include "minigames/kit/MinigameRecord.h"

// An egg of the field.
struct EntityInfo {
    std::string id;
    int type = -1;  // number of its picture; -1 until the field is prepared
    int level = 1;  // taps that it still needs; 0: broken

    static EntityInfo New(int level);
    FIELDS(EntityInfo, id, type, level)
};

struct SmashGameData : MinigameRecord {
    static constexpr int firstEggs = 3;
    static constexpr int hardestEgg = 3;

    int level = 0;    // completed milestones
    int turn = 0;     // eggs broken in the current milestone
    int point = 300;  // stock of tools, as an amount of energy
    std::vector<EntityInfo> currentEggs;

    SmashGameData();
    int Milestone() const { return level; }
    void Check() const;
    FIELDS(SmashGameData, startTime, endTime, respawnTimestamp, level, turn, point, currentEggs, tutorialsCompleted, currentTutorial,
           isComplete, hasShowEndUI, logValues)
};
