#include "game/crafting/lighthouse/LighthouseCraftingUI.h"

#include "game/core/Constants.h"
#include "game/crafting/lighthouse/LighthouseToolUI.h"
#include "game/rewards/RewardPanel.h"
#include "game/rewards/RewardPopupQueue.h"
#include "game/rewards/Rewards.h"
#include "game/save/PlayerPrefController.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/shell/popups/PopupAnimation.h"
#include "game/shell/popups/QueueShowManager.h"

REGISTER(LighthouseCraftingUI)

namespace {
constexpr IntPreference hasSeenInfoPage{"show_info_lighthouse", 0};
}

void LighthouseCraftingUI::Initialize() {
    CraftingPopup::Initialize();
    track->InitMilestones();
}

void LighthouseCraftingUI::Init() {
    OpenOn(std::string(Constants::ID::LIGHTHOUSE_ID));
    const LighthouseProgress progress = LighthouseProgress::Now();
    ShowCards(progress.itemUnlock);
    track->Show(progress);
    rewardPopup->CheckNotiActive();
    for (SceneObject* page : {&popupToolInfo->Object(), &popupUnlockItem->Object(), &rewardPopup->Object(), touchBlocker.Peek()})
        page->SetActive(false);
    ShowInfoPage(hasSeenInfoPage == 0);
    hasSeenInfoPage = 1;
    InvokeUnique("CheckSpawnPassiveTutorial", 3, [this] { CheckHints(); });
    HintAtBoosters();
}

void LighthouseCraftingUI::ShowCards(int itemUnlock) {
    for (int index = 0; const auto& each : toolElements) {
        const auto card = each->Get<LighthouseToolUI>();
        card->ShowAs(index, itemUnlock);
        card->onShowInfo = [this, card, index] {
            popupToolInfo->Object().SetPosition(card->Object().Position());
            popupToolInfo->Init(card->ID(), index);
        };
        ++index;
    }
}

// The popup stays active behind its other pages, so that its countdowns continue.
void LighthouseCraftingUI::ShowFrame(bool on) {
    popup->Get<CanvasGroup>()->SetAlpha(on ? 1 : 0);
    popup->Get<CanvasGroup>()->SetBlocksTouches(on);
}

void LighthouseCraftingUI::ShowInfoPage(bool on) {
    ShowFrame(!on);
    tutPopup->SetActive(on);
    if (on) PlayPopupAppearAnimation(tutPopup, {});
}

void LighthouseCraftingUI::OnClickBtnRewardUnlocked() {
    ShowFrame(false);
    rewardPopup->Show([this] { ShowFrame(true); });
}

void LighthouseCraftingUI::CheckHints() {
    if (DataWrapperInfo::Level() <= 4 && IsQueueEmpty()) ShowDragHint(Hint::dragRecipe);
}

// --- Showing the progress ---

void LighthouseCraftingUI::IncreasePointOnProgress(const std::string& toolId, Vector3 from) {
    const LighthouseStep step = LighthouseStep::Take(toolId);
    const auto show = std::make_shared<RoutineHandle>();
    const auto begin = [step, from, show] {
        const auto self = Instance();
        if (!self->IsOpen()) self->Init();
        *show = self->StartRoutine(self->ProgressBarHandle(step, from));
    };
    const auto isOver = [step, show] {
        if (show->IsRunning() || !RewardPopupQueue::IsIdle()) return false;
        if (step.ReachesMilestone()) Rewards::Pay(step.milestoneReward);  // still pending if the popup was closed early
        return true;
    };
    QueueShowManager::Instance()->Show("handling_progress_bar", begin, isOver);
}

Routine LighthouseCraftingUI::ProgressBarHandle(LighthouseStep step, Vector3 from) {
    ShowInfoPage(false);
    rewardPopup->Object().SetActive(false);
    touchBlocker->SetActive(step.ReachesMilestone() || step.UnlocksRecipe());
    ShowCards(step.before.itemUnlock);
    co_await track->Advance(step, from);
    if (step.ReachesMilestone()) {
        RewardPanel::ShowPending(step.milestoneReward);
        co_await Until(RewardPopupQueue::IsIdle);
        track->UpdateBoxes(step.after);
    }
    if (step.UnlocksRecipe()) {
        co_await popupUnlockItem->Show(LighthouseProgress::Recipes().at(std::size_t(step.after.itemUnlock)));
        ShowCards(step.after.itemUnlock);
        rewardPopup->CheckNotiActive();
    }
    touchBlocker->SetActive(false);
}
