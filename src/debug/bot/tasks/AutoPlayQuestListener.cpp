#include "debug/bot/tasks/AutoPlayQuestListener.h"

#include "game/core/QenMessageType.h"
AutoPlayQuestListener::AutoPlayQuestListener(Record<QuestState> progress, Found<QuestData> questData)
    : progress(progress), questData(questData) {
    if (const QenMessageType type = MessageOfType(questData->type); type != QenMessageType::None) ListenTo(type);
}

void AutoPlayQuestListener::HandleMessage(const Message& message) {
    progress->progress = ProgressAfter(message, questData->requirement.id, progress->progress);
}
