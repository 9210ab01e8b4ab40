/*
 * Shows one decor quest at its current step and handles claiming and finding. InitData must come
 * first, since it loads the State and Data that the other methods use without asking again.
 * UpdateProgress replaces the saved progress by the island's counter and redraws. A claim runs
 * through the panel's callback, the message and then the saved state, and ends with another
 * redraw.
 */
#include "game/quests/decor/DecorQuestElement.h"

#include "game/catalog/quests/ConfigWrapperQuest.h"
#include "game/core/MessageManager.h"
#include "game/online/VyrController.h"
#include "game/quests/QuestGoal.h"
#include "game/quests/decor/DecorQuestListener.h"
#include "game/quests/decor/DecorQuestPanel.h"
#include "game/save/DataController.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "game/shell/SceneRoles.h"
#include "game/shell/sprites/SpriteController.h"

REGISTER(DecorQuestElement)

void DecorQuestElement::InitData(const std::string& id, std::function<void()> onFind, std::function<void(DecorQuestElement&)> onComplete) {
    Object().name = id;
    State = DataWrapperQuest::GetDecorQuestState(id);
    Data = ConfigWrapperQuest::GetDecorQuestData(id);
    // A copy, because the count may be changed for the icon and the catalog must stay as it is.
    // The icon comes from the first step and remains the same in later steps.
    CountObject shown = Data->steps.front().requirement;
    if (Data->type == int(AchievementType::MiningResource)) shown.count = 0;  // shows the obstacle at level 0
    SpriteController::ShowIcon(iconRequirement, QuestGoal::IconId(shown));
    onClickFind = std::move(onFind);
    onCompleteQuest = std::move(onComplete);
    Init();
}

void DecorQuestElement::Init() {
    const DecorQuestDataStep& step = State->CurrentStepData();
    const bool isClaimed = State->claimedStep, canClaim = DecorQuestListener::CanClaim(*State);
    canvasGroup->SetAlpha(isClaimed ? 0.7f : 1);
    bgClaim->SetActive(canClaim);
    btnClaim->SetActive(canClaim);
    btnFind->SetActive(!canClaim);
    panelTarget->SetActive(!isClaimed);
    panelComplete->SetActive(isClaimed);
    // With 3 steps and current step 2, the children 0 and 1 are lit. The limit keeps a step number
    // past the end from lighting more stars than there are steps.
    const int stars = std::min(State->currentStep, int(Data->steps.size()));
    for (SceneObject* star : starHolder->Children()) star->SetActive(star->ChildIndex() < stars);
    textNameQuest->SetText(QuestGoal::Title(Data->id, Data->type, step.requirement));
    textReward->SetText(std::to_string(step.exp));
    // The real count is shown here, even for the quests whose icon was chosen with count 0.
    sliderProgress->Show(State->progress, step.requirement.count);
    if (isClaimed) Object().MoveToLast();
    else if (canClaim) Object().MoveToFirst();
    canPerformAction = true;
}

void DecorQuestElement::UpdateProgress() {
    const std::string& target = State->CurrentStepData().requirement.id;
    // The counter is assigned, not added, so repeated calls do not count anything twice. A
    // negative count becomes 0.
    State->progress = std::max(0, DataWrapperQuest::GetAchievement(AchievementType(Data->type), target)->count);
    Init();
}

void DecorQuestElement::OnClick() {
    constexpr int taskPriority = 4;
    // The state is checked again at the click, so a button that is still visible cannot claim an
    // unfinished step.
    if (!canPerformAction || !DecorQuestListener::CanClaim(*State)) return;
    canPerformAction = false;
    DelayInvoke([this] { canPerformAction = true; }, 1);
    // Runs while State still holds the step being claimed, so the callback can read its data.
    onCompleteQuest(*this);
    // Sent before the step changes, because the panel reads the gained experience from it.
    MessageManager::SendMessage({QenMessageType::OnCompleteDecorQuest, Data->id});
    DataWrapperQuest::CompleteDecorQuest(Data->id);
    // Reported only when the whole quest is finished, not for each step, and therefore checked
    // after the step has been completed.
    if (State->IsCompleted()) VyrController::Instance()->TrackTask(Data->id, taskPriority, TaskQuestStatus::done);
    DecorQuestPanel::hasClaimedOnce = true;
    Init();
    DataController::SaveData(true);
}

void DecorQuestElement::OnClickFind() {
    // The callback comes first, before the player is led to the target. A quest with a focus cell
    // points there, others look for a source of the required object.
    onClickFind();
    if (Data->focusCell.empty()) FindSource(State->CurrentStepData().requirement.id);
    else QuestGoal::PointAtCell(Data->focusCell, Data->id);
}
