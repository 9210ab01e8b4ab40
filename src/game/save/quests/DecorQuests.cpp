// The decor quests: chains of steps around the buildings of an island.
#include "game/catalog/quests/ConfigWrapperQuest.h"
#include "game/core/OnlineServices.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "runtime/base/Log.h"

namespace {
DecorQuestState& Current() { return DataWrapperInfo::CurrentMap().decorQuestState; }

// Puts one shared element into both the saved list and the island's dictionary, so that a new step
// is seen through either. Callers first make sure that the quest has not been started, because the
// list would accept a duplicate.
std::shared_ptr<DecorQuestStateElement> Begin(const DecorQuestData& quest) {
    constexpr int priority = 4;
    Service<OnlineServices>::Get().StartTask(quest.id, priority);
    const auto element = std::make_shared<DecorQuestStateElement>();
    element->id = quest.id;
    Current().quests.push_back(element);
    DataWrapperInfo::CurrentMap().decorQuestDict.try_emplace(quest.id, element);
    return element;
}

// Returns whether each previous quest is at least `by` steps beyond its required step.
bool HavePassed(const std::vector<QuestRequirement>& previous, int by) {
    // For a required step 2, `by` 1 needs `currentStep` 3 and `by` 2 needs `currentStep` 4. A
    // previous quest that has not started fails the test, and an empty list passes it.
    return std::all_of(previous.begin(), previous.end(), [&](const QuestRequirement& requirement) {
        const auto element = DataWrapperQuest::GetDecorQuestState(requirement.questId);
        return element && element->currentStep >= requirement.step + by;
    });
}
}

void DataWrapperQuest::InitDecorQuest() {
    MapState& map = DataWrapperInfo::CurrentMap();
    if (Current().quests.empty()) {
        map.decorQuestState = {};
        map.decorQuestDict.clear();
        for (const auto& quest : ConfigWrapperQuest::GetAllDecorQuests())
            if (quest->mapId == map.id && quest->previous.empty()) Begin(*quest);
    }
    // A list that was already filled skips the block above, so its elements enter the dictionary
    // here. Entries that exist are left alone.
    for (const auto& quest : Current().quests) map.decorQuestDict.try_emplace(quest->id, quest);
}

RecordList<DecorQuestStateElement>& DataWrapperQuest::GetAllDecorQuest() { return Current().quests; }
Record<DecorQuestStateElement> DataWrapperQuest::GetDecorQuestState(std::string_view id) { return FindById(Current().quests, id); }

RecordList<DecorQuestStateElement> DataWrapperQuest::SpawnNewQuest() {
    RecordList<DecorQuestStateElement> started;
    for (const auto& quest : ConfigWrapperQuest::GetAllDecorQuests()) {
        // Quests without previous ones are left to `InitDecorQuest`. Started quests are skipped,
        // so a second call does not return them again.
        if (quest->mapId != DataWrapperInfo::CurrentMap().id || quest->previous.empty() || GetDecorQuestState(quest->id)) continue;
        if (HavePassed(quest->previous, 2)) started.push_back(Begin(*quest));
    }
    return started;
}

bool DataWrapperQuest::IsBuildingUnlockByDecorQuest(std::string_view buildingId, int level, std::string_view baseId) {
    if (level > 1) return true;
    const auto& quests = ConfigWrapperQuest::GetAllDecorQuests();
    // A building of level 1 stays locked as long as some quest that has not started names it, or
    // its base, in the first step.
    return std::none_of(quests.begin(), quests.end(), [&](const auto& quest) {
        if (quest->steps.empty() || GetDecorQuestState(quest->id)) return false;
        const std::string& target = quest->steps.front().requirement.id;
        return target == buildingId || target == baseId;
    });
}

void DataWrapperQuest::CompleteDecorQuest(std::string_view id) {
    const auto quest = GetDecorQuestState(id);
    if (!quest) return LogError("Not Decor Quest with id " + std::string(id));
    // Set before the increase, which clears it when another step follows. It stays true after the
    // last step, and also while the previous quests of the current step hold the increase back.
    quest->claimedStep = true;
    IncreaseDecorQuestStep(id);
}

// Needs the id of a started quest. With 3 steps, `currentStep` runs from 1 to 4, where 4 means
// completed and further calls change nothing. Only the last step is left without a look at its
// previous quests.
void DataWrapperQuest::IncreaseDecorQuestStep(std::string_view id) {
    const auto quest = GetDecorQuestState(id);
    const std::vector<DecorQuestDataStep>& steps = ConfigWrapperQuest::GetDecorQuestData(id)->steps;
    const int count = int(steps.size());
    if (quest->currentStep > count) return;
    if (quest->currentStep < count) {
        if (!HavePassed(quest->CurrentStepData().previous, 1)) return;
        quest->claimedStep = false;
    }
    ++quest->currentStep;
}
