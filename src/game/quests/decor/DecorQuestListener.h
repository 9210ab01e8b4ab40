// Counts for the current step of one decor quest. It completes nothing: the player claims the step in the panel.
#pragma once

#include "game/catalog/Found.h"
#include "game/quests/GoalListener.h"
#include "game/save/quests/QuestStates.h"

class DecorQuestListener : public GoalListener {
public:
    explicit DecorQuestListener(Record<DecorQuestStateElement> quest);

    static bool IsReached(const DecorQuestStateElement& quest) { return quest.progress >= quest.CurrentStepData().requirement.count; }
    static bool CanClaim(const DecorQuestStateElement& quest) { return !quest.claimedStep && IsReached(quest); }
    // Those begun on this island, without any that have left the catalogue.
    static RecordList<DecorQuestStateElement> KnownQuests();

    void HandleMessage(const Message& message) override;
    void CheckQuestCanbeComplete();
    void ShowDialog();

private:
    Found<DecorQuestData> data;
    Record<DecorQuestStateElement> state;
};
