/*
 * Keeps the listeners of the active quests in a map by quest id, from SpawnAll until the quest is
 * completed or the island is torn down. A new listener subscribes to the message that fits its
 * quest's type and takes over what was done before. From then on, messages update the saved
 * progress, and the callbacks let the row redraw and then test for completion. Counting works
 * without a row, since the callbacks may be empty.
 */
#include "game/quests/main/QuestListener.h"

#include "game/catalog/quests/ConfigWrapperQuest.h"
#include "game/island/MapManager.h"
#include "game/save/quests/DataWrapperQuest.h"

namespace {
PerRun<std::map<std::string, std::shared_ptr<QuestListener>, std::less<>>> questListeners;
}

void QuestListener::SpawnAll() {
    if (questListeners->empty()) MapManager::SubscribeMapTeardown([] { questListeners->clear(); });
    for (const auto& quest : DataWrapperQuest::GetAllActiveQuests())
        if (!quest->isCompleted && !Find(quest->id)) questListeners->emplace(quest->id, std::make_shared<QuestListener>(quest->id));
}

std::shared_ptr<QuestListener> QuestListener::Find(std::string_view questId) {
    const auto found = questListeners->find(questId);
    return found == questListeners->end() ? nullptr : found->second;
}

QuestListener::QuestListener(const std::string& questId)
    : id(questId), progress(DataWrapperQuest::GetQuestState(questId)), data(ConfigWrapperQuest::GetQuestData(questId)) {
    // Such a listener stays in the map without a subscription, so Bind can still find it and drop
    // a quest that left the catalogue.
    if (!progress || !data) return;
    // A type with no message of its own keeps the default, OnDataChange.
    if (MessageOfType(data->type) != QenMessageType::None) listenerType = MessageOfType(data->type);
    ListenTo(listenerType);
    progress->isListening = true;
    CountWhatWasDoneBefore();
}

QuestListener::~QuestListener() {
    if (progress) progress->isListening = false;
}

void QuestListener::CountWhatWasDoneBefore() {
    const auto type = AchievementType(data->type);
    // The counter replaces the saved progress: 4 with a counter of 7 becomes 7.
    if (data->useAchievement || type == AchievementType::BuildHouse)
        progress->progress = DataWrapperQuest::GetAchievement(type, data->requirement.id)->count;
    if (type == AchievementType::CompleteQuest && DataWrapperQuest::IsQuestCompleted(data->requirement.id)) progress->progress = 1;
}

void QuestListener::HandleMessage(const Message& message) {
    const auto self = shared_from_this();  // completing the quest releases its listener
    progress->progress = ProgressAfter(message, data->requirement.id, progress->progress);
    if (onCheckUpdateProgress) onCheckUpdateProgress();
    if (onCheckComplete) onCheckComplete();
}

void QuestListener::Unsubscribe() {
    // The map may hold the last other reference, so erasing the entry could destroy the listener
    // in the middle of this method.
    const auto self = shared_from_this();
    StopListeningTo(listenerType);
    // An entry that by now belongs to another listener with the same id is left alone.
    if (Find(id) == self) questListeners->erase(id);
}
