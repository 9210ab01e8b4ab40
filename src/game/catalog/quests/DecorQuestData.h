// Decor quests: series of steps that restore a place on an island.
#pragma once

#include "game/core/CountObject.h"

// A condition: this step of another decor quest must be completed. Steps count from 0 in the conditions of a quest, but from 1 in those
// of a step.
struct QuestRequirement {
    std::string questId;
    int step = 0;
    FIELDS(QuestRequirement, questId, step)
};

struct DecorQuestDataStep {
    int exp = 0;
    CountObject requirement;
    std::vector<QuestRequirement> previous;  // needed for the step after this one
    FIELDS(DecorQuestDataStep, exp, requirement, previous)
};

struct DecorQuestData {
    std::string id;
    int mapId = 0;
    int type = 0;  // of all steps, as in QuestData
    std::vector<DecorQuestDataStep> steps;
    std::vector<QuestRequirement> previous;
    std::string dialogId;
    std::string focusCell;
    FIELDS(DecorQuestData, id, mapId, type, steps, previous, dialogId, focusCell)
};

struct DecorQuestLevelReward {
    std::string level;
    std::vector<CountObject> rewards;
    FIELDS(DecorQuestLevelReward, level, rewards)
};
