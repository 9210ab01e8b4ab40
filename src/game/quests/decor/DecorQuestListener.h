// Counts the progress of a decor quest's current step. It does not complete the step: the player claims it in the panel.
#pragma once

#include "game/catalog/Found.h"
#include "game/quests/GoalListener.h"
#include "game/save/quests/QuestStates.h"

class DecorQuestListener : public GoalListener {
public:
    explicit DecorQuestListener(Record<DecorQuestStateElement> quest);

    static bool IsReached(const DecorQuestStateElement& quest) { return quest.progress >= quest.CurrentStepData().requirement.count; }
    static bool CanClaim(const DecorQuestStateElement& quest) { return !quest.claimedStep && IsReached(quest); }
    // Returns the quests that have begun on this island, without those that are no longer in the catalogue.
    static RecordList<DecorQuestStateElement> KnownQuests();

    void HandleMessage(const Message& message) override;
    void CheckQuestCanbeComplete();
    void ShowDialog();

private:
    Found<DecorQuestData> data;
    Record<DecorQuestStateElement> state;
};
