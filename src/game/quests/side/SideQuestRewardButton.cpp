#include "game/quests/side/SideQuestRewardButton.h"

#include "game/core/Constants.h"
#include "game/core/MessageManager.h"
#include "game/online/VyrController.h"
#include "game/rewards/Rewards.h"
#include "game/shell/sounds/AudioManager.h"
#include "runtime/base/Preferences.h"

REGISTER(SideQuestRewardButton)

void SideQuestRewardButton::InitData(const SideQuestRun& itsRun, int milestone, ShowInfo showInfo) {
    run = itsRun;
    index = milestone;
    onShowInfo = std::move(showInfo);
    Object().name = "Milestone" + std::to_string(index + 1);
    textMilestone->SetText(std::to_string(index + 1));
}

void SideQuestRewardButton::Init() {
    iconReachMilestone->SetActive(run.IsReached(index));
    for (const bool isPremium : {false, true}) {
        RewardButtonGroup& card = *(isPremium ? premiumGroup : normalGroup);
        card.Fill(run.RewardOf(index, isPremium));
        card.ShowState(run.IsReceived(index, isPremium), CanClaim(isPremium));
    }
}

void SideQuestRewardButton::SetLock(bool isLocked) {
    iconLock->SetActive(isLocked);
    Init();
}

bool SideQuestRewardButton::CanClaim(bool isPremium) const {
    return !run.state->completed && run.IsReached(index) && !run.IsReceived(index, isPremium) && !(isPremium && iconLock->IsActiveSelf());
}

void SideQuestRewardButton::OnClick(bool isPremium) {
    const bool canClaim = CanClaim(isPremium);
    AudioManager::PlaySfx(canClaim ? rewardClip : normalClip);
    if (canClaim) OnClickComplete(isPremium);
    else onShowInfo(*this, isPremium);
}

void SideQuestRewardButton::OnClickComplete(bool isPremium) {
    if (!CanClaim(isPremium)) return;
    run.MarkReceived(index, isPremium);
    const SideQuestRewardData& reward = run.RewardOf(index, isPremium);
    const std::string source = std::string(SIDE_QUEST) + std::to_string(run.state->mapId) + (isPremium ? "_Premium" : "_Normal");
    const std::string group(isPremium ? Constants::GroupVyr::INAPP : Constants::GroupVyr::INGAME);
    Rewards::Grant({{CountObject(reward.id, reward.quantity)}, source, group}, Card(isPremium));
    Init();
    MessageManager::SendMessage({QenMessageType::OnRewardProgressSideQuest});
    LogPass();
}

void SideQuestRewardButton::LogPass() const {
    const auto logOnce = [island = std::to_string(run.state->mapId)](const std::string& mark, TaskQuestStatus status) {
        constexpr int taskPriority = 3;
        if (Preferences::GetInt(mark + island) != 0) return false;
        VyrController::Instance()->TrackTask("event_pass_" + island, taskPriority, status);
        Preferences::SetInt(mark + island, 1);
        return true;
    };
    if (index == 0 && logOnce("log_side_quest_start", TaskQuestStatus::start)) return;
    if (index == run.MilestoneCount() - 1) logOnce("log_side_quest_end", TaskQuestStatus::done);
}
