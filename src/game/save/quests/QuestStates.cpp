/*
 * Relates saved quest progress to the catalogue: the saved element holds just an id and a step
 * number, and the step's data is looked up on each call.
 */
#include "game/save/quests/QuestStates.h"

#include "game/catalog/quests/ConfigWrapperQuest.h"
#include "game/save/TimeManager.h"

QuestState::QuestState(const QuestData& quest) : mapId(quest.mapId), id(quest.id), spawnTimestamp(TimeManager::UnixTimeNow()) {}

bool DecorQuestStateElement::IsCompleted() const { return currentStep > int(ConfigWrapperQuest::GetDecorQuestData(id)->steps.size()); }

const DecorQuestDataStep& DecorQuestStateElement::CurrentStepData() const {
    const std::vector<DecorQuestDataStep>& steps = ConfigWrapperQuest::GetDecorQuestData(id)->steps;
    if (steps.empty()) throw WrongValueError("the decor quest " + id + " has no steps");
    // With 3 steps, step 1 gives index 0, and the completed state 4 is held at index 2, so a
    // finished quest still returns its last step.
    return steps[std::size_t(std::clamp(currentStep - 1, 0, int(steps.size()) - 1))];
}
