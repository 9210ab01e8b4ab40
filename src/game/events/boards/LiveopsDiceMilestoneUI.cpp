/*
 * Shows the winter shop as columns of prizes and passes purchases on to the controller. Show
 * builds the columns through SetupData, which gives each prize its stage and reward index, and
 * Init then redraws the changing state from the saved data. While the popup is enabled, the
 * controller's events call Init again, so a purchase or new points appear without rebuilding the
 * columns.
 */
#include "game/events/boards/LiveopsDiceMilestoneUI.h"

#include "game/rewards/RewardPanel.h"
#include "game/save/GameUtils.h"
#include "game/shell/missing/ResourceMissingSingle.h"
#include "game/shell/sprites/SpriteController.h"

REGISTER(LiveopsDiceMilestoneRewardElement)
REGISTER(LiveopsDiceStageElement)
REGISTER(LiveopsDiceMilestoneUI)

namespace {
LiveopsDiceNoelController& WinterEvent() { return LiveopsDiceNoelController::Instance(); }
// `at` throws for a stage index outside the config.
const LiveopsDiceConfig::Milestone& StageAt(int index) { return WinterEvent().Config()->milestones.at(std::size_t(index)); }
}

// --- One prize ---

void LiveopsDiceMilestoneRewardElement::SetupData(int stage, int reward) {
    milestoneIndex = stage;
    rewardIndex = reward;
    Init();
}

void LiveopsDiceMilestoneRewardElement::Init() {
    constexpr Color lacking{0.84f, 0.34f, 0, 1}, enough{0, 0.59f, 0.11f, 1};
    // rewardIndex starts at -1, so SetupData must have run before this lookup.
    const LiveopsDiceConfig::MilestoneReward& offer = StageAt(milestoneIndex).rewards[std::size_t(rewardIndex)];
    const LiveopsDiceData& data = *WinterEvent().Data();
    // Icon and quantity come from PrizeOf and not straight from the config, so the shop shows the
    // same prize that ClaimMilestone gives.
    const CountObject prize = LiveopsDiceNoelController::PrizeOf(offer);
    const bool isDecoration = prize.id.starts_with("d_"), isBought = WinterEvent().IsBought(milestoneIndex, rewardIndex),
               isLocked = milestoneIndex > data.currentMilestone;
    SpriteController::ShowIcon(iconReward, prize.id);
    textQuantity->SetText(isDecoration ? "" : "x" + std::to_string(prize.count));
    imageBackground->SetSprite(offer.isSpecial ? spriteBackgroundSpecial : spriteBackgroundNormal);
    tick->SetActive(isBought);
    pricePanel->SetActive(!isBought);
    lockGO->SetActive(isLocked);
    activePanel->SetActive(!isLocked);
    textPoint->SetText(std::to_string(offer.point));
    textPoint->SetTint(data.currentPoint < offer.point ? lacking : enough);
}

void LiveopsDiceMilestoneRewardElement::OnClick() {
    // A tap counts only for a prize of the current stage that is not bought yet. CurrentStage is
    // tested here because MissingFor below dereferences it, and it is null when the time is up or
    // the shop is empty.
    if (!WinterEvent().CurrentStage() || WinterEvent().Data()->currentMilestone != milestoneIndex ||
        WinterEvent().IsBought(milestoneIndex, rewardIndex))
        return;
    // With 30 points and a price of 50, `missing` is 20, and the callback adds exactly those 20.
    // It does not claim the prize, which takes another tap.
    if (const int missing = WinterEvent().MissingFor(rewardIndex)) {
        const auto isOpen = [] { return WinterEvent().IsOpen(); };
        return ResourceMissingSingle::Instance()->Show(
            WinterEvent().pointId, missing, [missing] { WinterEvent().AddPoint(missing); }, isOpen);
    }
    RewardPanel::ShowPending(WinterEvent().ClaimMilestone(rewardIndex));
}

// --- One stage ---

void LiveopsDiceStageElement::SetupData(const LiveopsDiceConfig::Milestone& stage) {
    // The index counts from 0, so the first stage is titled 1. The elements also use it to look
    // the stage up again, so it must equal the stage's position in the config.
    title->SetText(GameUtils::GetTranslateText("Stage") + " " + std::to_string(stage.index + 1));
    for (std::size_t i = 0; i < elements.size(); ++i) {
        elements[i]->Object().SetActive(i < stage.rewards.size());
        if (i < stage.rewards.size()) elements[i]->SetupData(stage.index, int(i));
    }
}

void LiveopsDiceStageElement::Init() {
    // Slots beyond the stage's rewards are hidden and may never have received an index, so they
    // must not be initialised.
    for (const auto& element : elements)
        if (element->IsActive()) element->Init();
}

// --- The popup ---

void LiveopsDiceMilestoneUI::Show() {
    if (!WinterEvent().IsOpen()) return;
    Open();
    SetupData();
    Init();
    // The duration is in minutes and the countdown takes seconds.
    textTime->CountDownTo(WinterEvent().EndTime(), std::int64_t(WinterEvent().Duration()) * 60);
    const std::size_t current = std::size_t(WinterEvent().Data()->currentMilestone);
    // Once everything is bought, currentMilestone equals the number of stages, so there may be no
    // column to scroll to.
    if (current < elementHolder->Children().size()) StartRoutine(scroll->MakeElementVisible(&elementHolder->Child(current), 0.3f));
}

void LiveopsDiceMilestoneUI::OnEnabled() {
    Popup::OnEnabled();
    // A purchase that completes a stage raises both events. Init then runs twice, which only
    // repeats the same drawing.
    WinterEvent().onUpdatePoint.SubscribeWhileEnabled(this, &LiveopsDiceMilestoneUI::Init);
    WinterEvent().onLevelUpMilestone.SubscribeWhileEnabled(this, &LiveopsDiceMilestoneUI::Init);
}

void LiveopsDiceMilestoneUI::SetupData() {
    // Columns are created only until there are enough, and reused at the next opening. If the
    // config has fewer stages than there are columns, the surplus is hidden.
    const auto& stages = WinterEvent().Config()->milestones;
    while (elementHolder->Children().size() < stages.size()) Instantiate(elementTemplate, &*elementHolder);
    for (std::size_t i = 0; i < elementHolder->Children().size(); ++i) {
        elementHolder->Child(i).SetActive(i < stages.size());
        if (i < stages.size()) elementHolder->Child(i).Get<LiveopsDiceStageElement>()->SetupData(stages[i]);
    }
}

void LiveopsDiceMilestoneUI::Init() {
    if (!WinterEvent().IsActive()) return;
    textPoint->SetText(std::to_string(WinterEvent().Data()->currentPoint));
    for (SceneObject* stage : elementHolder->Children())
        if (stage->IsActive()) stage->Get<LiveopsDiceStageElement>()->Init();
}

void LiveopsDiceMilestoneUI::OnClickCheat() {
    constexpr int plenty = 1000;
    // This changes the balance without raising onUpdatePoint, so Init has to be called directly.
    WinterEvent().Data()->currentPoint += plenty;
    Init();
}
