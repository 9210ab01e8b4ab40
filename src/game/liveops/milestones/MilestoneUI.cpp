#include "game/liveops/milestones/MilestoneUI.h"

#include "game/catalog/island/ConfigWrapperResource.h"
#include "game/rewards/RewardPanel.h"
#include "game/save/GameUtils.h"
#include "game/shell/RunningTutorial.h"
#include "game/shell/sounds/AudioManager.h"
#include "game/shell/sprites/SpriteController.h"
#include "runtime/scene/Tweens.h"

REGISTER(MilestoneUI)

Handle<Popup> MilestoneUI::Show() {
    if (!Ladder().IsActive()) return {};
    Open();
    SetupData();
    UpdatePopupInfo();
    CountDown(Ladder());
    dialogPanel->SetActive(!RunningTutorial::Any());
    if (beginsAtFirst) DelayInvoke([this] { scroll->Get<ScrollView>()->SetNormalizedPosition({0, 0}); });
    ScrollToCurrent();
    return this;
}

void MilestoneUI::OnEnabled() {
    EventPopup::OnEnabled();
    Ladder().onUpdatePoint.SubscribeWhileEnabled(this, &MilestoneUI::UpdatePopupInfo);
    Ladder().onOverrideConfig.SubscribeWhileEnabled(this, &MilestoneUI::Show);
}

void MilestoneUI::OnDisabled() {
    EventPopup::OnDisabled();
    if (Object().IsActiveSelf()) return;  // the scene is being unloaded
    popupGiftInfo->Object().SetActive(false);
    popupBoxToolInfo->Object().SetActive(false);
}

void MilestoneUI::SetupData() {
    const std::vector<MilestoneConfig>& ladder = Ladder().Config()->milestones;
    while (elementHolder->Children().size() < ladder.size()) Instantiate(elementTemplate, &*elementHolder);
    const auto heightOf = [this](std::size_t milestone) { return heights.empty() ? 0 : heights[milestone % heights.size()]; };
    for (std::size_t i = 0; i < elementHolder->Children().size(); ++i) {
        SceneObject& milestone = elementHolder->Child(i);
        milestone.SetActive(i < ladder.size());
        if (i >= ladder.size()) continue;
        milestone.Get<MilestoneElement>()->SetupData(ladder[i], {heightOf(i == 0 ? 0 : i - 1), heightOf(i)},
                                                     [this](MilestoneElement& tapped) { ShowGiftInfo(tapped); });
    }
}

// After the last claim the event has no data any more, and all milestones are shown as claimed.
void MilestoneUI::UpdatePopupInfo() {
    const MilestoneConfig* next = Ladder().CurrentMilestone();
    if (next) ShowNext(*next);
    btnClaim->SetActive(Ladder().CanClaim());
    const int count = int(elementHolder->Children().size()), claimed = next ? Ladder().Data()->currentMilestone : count;
    for (int i = 0; i < count; ++i)
        elementHolder->Child(std::size_t(i))
            .Get<MilestoneElement>()
            ->Show(i < claimed, i == claimed && Ladder().CanClaim(), i > 0 && i <= claimed);
}

void MilestoneUI::ShowNext(const MilestoneConfig& next) {
    const MilestoneEventData& data = *Ladder().Data();
    SpriteController::ShowIcon(iconReward, next.reward.id);
    textRewardQuantity->SetText(MilestoneElement::Quantity(next.reward));
    progress->Show(data.currentPoint, next.point);
    textDialog->SetKey(Ladder().name + "_des_" + std::to_string(data.currentMilestone + 1));
}

void MilestoneUI::ScrollToCurrent() {
    const int current = Ladder().Data()->currentMilestone;
    if (std::size_t(current) < elementHolder->Children().size())
        StartRoutine(scroll->MakeElementVisible(&elementHolder->Child(std::size_t(current)), 0.35f));
}

void MilestoneUI::OnClickClaim() {
    const RewardBatch prize = Ladder().LevelUpMilestone();
    if (!prize) return;
    AudioManager::PlaySfx(rewardClip);
    AskForNotificationsOnClose();
    UpdatePopupInfo();
    if (Ladder().IsActive()) ScrollToCurrent();
    dialogPanel->SetLocalScale(0);
    RewardPanel::ShowPending(prize, [bubble = dialogPanel] {
        if (bubble) ScaleTo(*bubble, 1, 0.3f).Ease(EaseKind::Appear);
    });
}

void MilestoneUI::ShowGiftInfo(MilestoneElement& milestone) {
    const CountObject& reward = milestone.Reward();
    if (reward.id.starts_with("r_")) popupGiftInfo->ShowAt(milestone.Face(), ConfigWrapperResource::GetResourceData(reward.id)->rewards);
    else if (LiveopsUtils::IsToolBox(reward.id)) popupBoxToolInfo->ShowAt(milestone.Face());
}
