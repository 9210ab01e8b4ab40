#include "debug/bot/tasks/AutoPlayQuest.h"

#include "debug/bot/AutoPlayController.h"
#include "game/save/quests/DataWrapperQuest.h"

REGISTER(AutoPlayQuest)

void AutoPlayQuest::Activate(Found<QuestData> data, Record<QuestState> state) {
    if (!data) return;
    AutoPlayState::Activate();
    questData = data;
    questState = state;
    tempListener = DataWrapperQuest::GetQuestState(state->id) ? nullptr : std::make_shared<AutoPlayQuestListener>(state, data);
    AutoPlayController::CurrentState() = Object().name;
}

void AutoPlayQuest::Tick() {
    if (questState && !questState->isCompleted && questState->progress < Requirement().count) return Work();
    OnFulfilled();
    tempListener = nullptr;
    Finish();
}
