// A task that works on one quest until it is fulfilled: a quest of the game, or an internal one (`AutoPlayUtils::PlaySmallTask`).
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
    // Returns a copy, because a step may replace the quest of this task.
    CountObject Requirement() const { return questData->requirement; }

    DESCRIBE(AutoPlayQuest, AutoPlayState)

private:
    Found<QuestData> questData;
    Record<QuestState> questState;
    std::shared_ptr<AutoPlayQuestListener> tempListener;  // counts the progress of an internal quest
};
