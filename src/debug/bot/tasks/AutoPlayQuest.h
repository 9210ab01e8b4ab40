// A task that works on one quest until it is fulfilled: one of the game's, or one that the bot has set itself.
#pragma once

#include "debug/bot/AutoPlayState.h"
#include "debug/bot/tasks/AutoPlayQuestListener.h"

class AutoPlayQuest : public AutoPlayState {
public:
    virtual void Activate(Found<QuestData> data, Record<QuestState> state);
    void Tick() final;

protected:
    virtual void Work() = 0;  // one step, while the quest is open
    virtual void OnFulfilled() {}
    // A copy: a step may give this very task another quest.
    CountObject Requirement() const { return questData->requirement; }

    DESCRIBE(AutoPlayQuest, AutoPlayState)

private:
    Found<QuestData> questData;
    Record<QuestState> questState;
    std::shared_ptr<AutoPlayQuestListener> tempListener;  // for a quest of its own
};
