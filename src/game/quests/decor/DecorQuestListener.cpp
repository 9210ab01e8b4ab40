/*
 * Turns game messages into progress for one decor quest. HandleMessage updates the state of the
 * current step, then CheckQuestCanbeComplete announces a step that can be claimed and shows the
 * quest's dialog, if it has one. A message that a decor quest was completed counts nothing; it
 * only lets a step that is already claimed try to advance.
 */
#include "game/quests/decor/DecorQuestListener.h"

#include "game/catalog/quests/ConfigWrapperQuest.h"
#include "game/core/MessageManager.h"
#include "game/save/island/DataWrapperBuilding.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "game/story/DialogController.h"

// The id is read before `quest` is moved from, because `data` is declared before `state`. Swapping
// the two members would read it from a moved-from record.
DecorQuestListener::DecorQuestListener(Record<DecorQuestStateElement> quest)
    : data(ConfigWrapperQuest::GetDecorQuestData(quest->id)), state(std::move(quest)) {
    if (data->type <= int(AchievementType::ConsumeItem)) ListenTo(MessageOfType(data->type));
    ListenTo(QenMessageType::OnCompleteDecorQuest);
}

RecordList<DecorQuestStateElement> DecorQuestListener::KnownQuests() {
    RecordList<DecorQuestStateElement> quests = DataWrapperQuest::GetAllDecorQuest();
    std::erase_if(quests, [](const auto& quest) { return !ConfigWrapperQuest::GetDecorQuestData(quest->id); });
    return quests;
}

void DecorQuestListener::HandleMessage(const Message& message) {
    if (state->currentStep < 1 || state->IsCompleted()) return;
    if (message.type == QenMessageType::OnCompleteDecorQuest) {
        if (state->claimedStep) DataWrapperQuest::IncreaseDecorQuestStep(state->id);
        return;
    }
    const std::string& target = state->CurrentStepData().requirement.id;
    // A building's current level replaces the progress instead of being added, so a repeated
    // message cannot count twice.
    if (message.type != QenMessageType::OnBuildHouse) state->progress = ProgressAfter(message, target, state->progress);
    else if (message.Get<std::string>(0) == target) state->progress = DataWrapperBuilding::GetBuildingLevel(target);
    CheckQuestCanbeComplete();
}

void DecorQuestListener::CheckQuestCanbeComplete() {
    if (!CanClaim(*state)) return;
    MessageManager::SendMessage({QenMessageType::OnDecorQuestCanbeComplete});
    if (!data->dialogId.empty()) ShowDialog();
}

void DecorQuestListener::ShowDialog() {
    if (!DialogController::HasDialogTranslation(data->dialogId)) return;
    // The lambda copies the id, so the delayed call does not need this listener to exist.
    Routines::SceneHolder().DelayInvoke([id = data->dialogId] { DialogController::Instance()->Show(id); });
}
