// Counts for a quest that the bot has set itself, and of which the game's list knows nothing. It only counts.
#pragma once

#include "game/catalog/Found.h"
#include "game/catalog/quests/QuestData.h"
#include "game/quests/GoalListener.h"
#include "game/save/RecordList.h"
#include "game/save/quests/QuestStates.h"

class AutoPlayQuestListener : public GoalListener {
public:
    // It listens as long as it lives.
    AutoPlayQuestListener(Record<QuestState> progress, Found<QuestData> questData);
    void HandleMessage(const Message& message) override;

private:
    Record<QuestState> progress;
    Found<QuestData> questData;
};
