// The player's run of Smash or one of its editions.
#pragma once

#include "minigames/kit/MinigameRecord.h"

// An egg of the field.
struct EntityInfo {
    std::string id;
    int type = -1;  // its look, once it has been placed
    int level = 1;  // the taps that it still takes; 0: broken

    static EntityInfo New(int level);
    FIELDS(EntityInfo, id, type, level)
};

struct SmashGameData : MinigameRecord {
    static constexpr int firstEggs = 3;
    static constexpr int hardestEgg = 3;

    int level = 0;    // milestones that are done
    int turn = 0;     // eggs of this one that are broken
    int point = 300;  // tools in store, counted in energy
    std::vector<EntityInfo> currentEggs;

    SmashGameData();
    int Milestone() const { return level; }
    void Check() const;
    FIELDS(SmashGameData, startTime, endTime, respawnTimestamp, level, turn, point, currentEggs, tutorialsCompleted, currentTutorial,
           isComplete, hasShowEndUI, logValues)
};
