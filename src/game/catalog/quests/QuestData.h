// The catalogue records of all quests, except decor quests.
#pragma once

#include "game/core/CountObject.h"

struct QuestData {
    std::string id;
    int mapId = 0;
    int type = 0;             // the action to count: an AchievementType; see docs/content.md
    CountObject requirement;  // the item or object, and how often
    int unlockLevel = 0;
    std::vector<std::string> previous;  // all must be completed
    int exp = 0;
    bool focus = false;       // shows its target as soon as it appears
    bool focusAfter = false;  // shows its target after its dialog
    std::vector<CountObject> rewards;
    bool useAchievement = false;  // also counts what was done before the quest started
    std::string dialogId;
    std::vector<std::string> tutorialId;
    std::string autoComplete;  // completed automatically when this other quest is
    std::string focusCell;
    bool isLastHiddenQuest = false;
    bool isInitEventMapQuest = false;  // belongs to the event island whose number ends its id; unlocked only while that island is available
    FIELDS(QuestData, id, mapId, type, requirement, unlockLevel, previous, exp, focus, focusAfter, rewards, useAchievement, dialogId,
           tutorialId, autoComplete, focusCell, isLastHiddenQuest, isInitEventMapQuest)
};

// An automatic quest: starts on the home island when no other quest can be worked on.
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
