/*
 * Shows one side quest as a row. InitData fills the fixed parts and subscribes to messages, and
 * Init draws what depends on the progress, so Init has to follow InitData. Later a progress
 * message for this quest leads to Init, and a change of language to UpdateText. A click on a
 * finished row marks the reward as received, hands the row to the callback and draws it again.
 */
#include "game/quests/side/SideQuestElement.h"

#include "game/core/MessageManager.h"
#include "game/online/VyrController.h"
#include "game/quests/QuestGoal.h"
#include "game/quests/side/SideQuestPanel.h"
#include "game/save/DataController.h"
#include "game/shell/sprites/SpriteController.h"

REGISTER(SideQuestElement)

void SideQuestElement::InitData(const SideQuestRun& itsRun, const QuestData& quest, std::function<void(SideQuestElement&)> onComplete,
                                std::function<void(const std::string&)> onFind) {
    Object().name = quest.id;
    run = itsRun;
    Data = quest;
    // The state is looked up in the run, so the run must be set first.
    State = run.StateOf(quest);
    onClickComplete = std::move(onComplete);
    onClickFind = std::move(onFind);
    SpriteController::ShowIcon(icon, QuestGoal::IconId(quest.requirement));
    SpriteController::ShowIcon(iconReward, SideQuestRun::PointsOf(quest).id);
    textRewardQuantity->SetText(std::to_string(SideQuestRun::PointsOf(quest).count));
    UpdateText();
    MessageManager::AddSubscriber(QenMessageType::OnChangeLanguage, this);
    MessageManager::AddSubscriber(QenMessageType::OnProgressSideQuest, this);
}

void SideQuestElement::UpdateText() { textDescription->SetText(QuestGoal::Title(Data.id, Data.type, Data.requirement)); }

void SideQuestElement::Init() {
    const bool isClaimed = State->hasReceiveReward, isFinished = IsFinished();
    canvasGroup->SetAlpha(isClaimed ? 0.7f : 1);
    // Claimed rows sink to the end and rows ready to claim rise to the top. Unfinished rows keep
    // their place.
    if (isClaimed) Object().MoveToLast();
    else if (isFinished) Object().MoveToFirst();
    // A negative progress is shown as 0.
    progressBar->Show(std::max(0, State->progress), Data.requirement.count);
    bgComplete->SetActive(isFinished && !isClaimed);
    tick->SetActive(isClaimed);
    rewardGroup->SetActive(!isClaimed);
    iconFind->SetActive(!isFinished && !isClaimed);
    textReward->SetActive(!isFinished);
    textClaim->SetActive(isFinished);
}

void SideQuestElement::HandleMessage(const Message& message) {
    // Progress messages carry a quest id as their first value, and those for other quests are
    // ignored.
    if (message.type == QenMessageType::OnChangeLanguage) UpdateText();
    else if (message.Get<std::string>(0) == Data.id) Init();
}

void SideQuestElement::OnClickComplete() {
    constexpr int taskPriority = 2;
    if (!run.CanClaim(Data)) return;
    SideQuestPanel::hasClaimedOnce = true;
    // Marked before the callback and the message, so code that runs in them already sees the
    // reward as received.
    State->hasReceiveReward = true;
    onClickComplete(*this);
    // The progress of a claimed quest no longer matters. The subscription for language changes
    // stays, because the text is still on screen.
    MessageManager::RemoveSubscriber(QenMessageType::OnProgressSideQuest, this);
    MessageManager::SendMessage({QenMessageType::OnRewardProgressSideQuest});
    DataController::SaveData(false);
    VyrController::Instance()->TrackTask(Data.id, taskPriority, TaskQuestStatus::done);
    Init();
}

void SideQuestElement::OnClickFind() {
    // The callback gets the id of what the quest requires, not the quest's own id.
    if (!IsFinished()) onClickFind(Data.requirement.id);
}
