// Counts the progress of an internal quest of the bot, for which the game has no listener.
#pragma once

#include "game/catalog/Found.h"
#include "game/catalog/quests/QuestData.h"
#include "game/quests/GoalListener.h"
#include "game/save/RecordList.h"
#include "game/save/quests/QuestStates.h"

class AutoPlayQuestListener : public GoalListener {
public:
    // Listens until it is destroyed.
    AutoPlayQuestListener(Record<QuestState> progress, Found<QuestData> questData);
    void HandleMessage(const Message& message) override;

private:
    Record<QuestState> progress;
    Found<QuestData> questData;
};
