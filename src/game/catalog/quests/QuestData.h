// Quests of every kind, as the texts tell them.
#pragma once

#include "game/core/CountObject.h"

struct QuestData {
    std::string id;
    int mapId = 0;
    int type = 0;             // what counts: an AchievementType
    CountObject requirement;  // of what, and how often
    int unlockLevel = 0;
    std::vector<std::string> previous;  // all must be complete
    int exp = 0;
    bool focus = false;       // shows its target as soon as it appears
    bool focusAfter = false;  // shows its target after its dialog
    std::vector<CountObject> rewards;
    bool useAchievement = false;  // what was done before counts, too
    std::string dialogId;
    std::vector<std::string> tutorialId;
    std::string autoComplete;  // counts as done with this other quest
    std::string focusCell;
    bool isLastHiddenQuest = false;
    bool isInitEventMapQuest = false;  // opens an event island
    FIELDS(QuestData, id, mapId, type, requirement, unlockLevel, previous, exp, focus, focusAfter, rewards, useAchievement, dialogId,
           tutorialId, autoComplete, focusCell, isLastHiddenQuest, isInitEventMapQuest)
};

// Fills in on the home island when the chain leaves the player nothing to do.
struct AutoQuestData : QuestData {
    int maxLevel = 99;
    FIELDS_AFTER(QuestData, AutoQuestData, maxLevel)
};

struct DailyQuestData {
    std::string id;
    CountObject reward;
    int requirement = 0;
    FIELDS(DailyQuestData, id, reward, requirement)
};

struct DailyQuestWrapper {
    std::string unlockQuest;
    std::vector<std::string> startQuests;
    std::vector<DailyQuestData> quests;
    FIELDS(DailyQuestWrapper, unlockQuest, startQuests, quests)
};
