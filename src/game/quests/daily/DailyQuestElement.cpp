/*
 * Shows one daily quest as a row and carries out its buttons. InitData ties the row to a quest id
 * and sets the texts and icons that stay fixed. Init then draws the progress and can be repeated,
 * but needs an id from today's set. A claim changes the saved state and sends a message, which the
 * panel answers by redrawing its rows.
 */
#include "game/quests/daily/DailyQuestElement.h"

#include "game/core/MessageManager.h"
#include "game/online/FirebaseServiceController.h"
#include "game/quests/daily/DailyQuestController.h"
#include "game/quests/daily/DailyQuestPanel.h"
#include "game/rewards/Rewards.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "game/shell/sprites/SpriteController.h"

REGISTER(DailyQuestElement)

void DailyQuestElement::InitData(const std::string& questId) {
    id = questId;
    Object().name = id;
    const CountObject& reward = DailyQuestController::GetDailyQuestData(id)->reward;
    textReward->SetText(std::to_string(reward.count));
    SpriteController::ShowIcon(iconReward, reward.id);
    SpriteController::ShowIcon(icon, id);
    textDescription->SetKey("des_" + id);
}

void DailyQuestElement::Init() {
    const auto quest = DailyQuestController::GetDailyQuestProgress(id);
    const int target = DailyQuestController::Get().GetDailyQuestKind(id)->GetRequirementCount();
    const bool isClaimed = quest->hasReceiveReward, isReached = isClaimed || quest->progress >= target;
    const int done = isReached ? target : std::max(quest->progress, 0);
    // Progress beyond the target is cut off: 7 of 5 appears as "5/5" with a full bar. The lower
    // bound of 1 avoids a division by zero.
    progressBar->Show(float(done) / float(std::max(target, 1)), std::to_string(done) + "/" + std::to_string(target));
    btnGo->SetActive(!isReached);
    btnClaim->SetActive(isReached && !isClaimed);
    btnClaimed->SetActive(isClaimed);
    if (isClaimed) Object().MoveToLast();
    else if (isReached) Object().MoveToFirst();
}

void DailyQuestElement::OnClickGo() {
    DailyQuestPanel::Instance()->OnClickClose();
    DailyQuestController::Get().GetDailyQuestKind(id)->FindTarget();
}

void DailyQuestElement::OnClickClaim() {
    DailyQuestController& controller = DailyQuestController::Get();
    if (!controller.CanClaim(id)) return;
    // Must precede the message below, since the panel counts the claimed quests as soon as it
    // receives it.
    DataWrapperQuest::CompleteDailyQuest(id);
    controller.GetDailyQuestKind(id)->Unload();
    Rewards::Grant({{DailyQuestController::GetDailyQuestData(id)->reward}, id}, iconReward->Object());
    MessageManager::SendMessage({QenMessageType::OnCompleteDailyQuest});
    FirebaseServiceController::Instance()->LogDailyQuest(id);
}
