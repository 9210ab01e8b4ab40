#include "minigames/kit/RewardUI.h"

#include "game/rewards/ItemProp.h"
#include "game/rewards/RewardElement.h"
#include "game/shell/sounds/AudioManager.h"
#include "minigames/kit/EditionLook.h"
#include "minigames/kit/MinigameBoard.h"
#include "runtime/scene/Tweens.h"

REGISTER(RewardUI)

namespace {
constexpr float chestAbove = 560, chestGround = -236;
constexpr float fallSeconds = 1, pictureSeconds = 0.1f, flightSeconds = 1;

// Until the last picture of all has landed.
float FlyTime(const std::vector<CountObject>& items) {
    float seconds = flightSeconds;
    for (const CountObject& item : items) seconds += pictureSeconds * float(std::min(item.count, ItemProp::MostPictures()));
    return seconds;
}
}

void RewardUI::Show(const Edition& edition, const std::vector<RewardAny>& rewards, Layout layout, std::function<void()> onClose) {
    ShowInTurn({edition.Pictured(rewards), {}, std::move(onClose)}, [&edition, layout](RewardUI& popup) { popup.Fill(edition, layout); });
}

void RewardUI::Fill(const Edition& edition, Layout newLayout) {
    layout = newLayout;
    Dress(Object(), edition);
    RewardElement::Fill(*elementHolder, elementTemplate, Items());
    finalReward->SetActive(layout == Layout::FinalReward);
    elementHolder->SetActive(layout == Layout::List);
    chest->SetActive(layout == Layout::Milestone);
    SetContinue(layout != Layout::Milestone);
    if (layout == Layout::Milestone) StartRoutine(OpenChest());
    else AudioManager::PlaySfx(appearClip);
}

void RewardUI::SetContinue(bool on) {
    continueText->SetActive(on);
    continueButton->SetActive(on);
}

Routine RewardUI::OpenChest() {
    chestPuppet->Play("Idle", true);
    chest->SetAnchoredPosition({0, chestAbove});
    co_await RealSeconds(0.2);
    MoveAnchoredTo(*chest, {0, chestGround}, fallSeconds).Ease(EaseKind::OutBounce);
    co_await RealSeconds(1.2);
    chestPuppet->Play("open_chest");
    co_await RealSeconds(0.7);
    AudioManager::PlaySfx(chestSound);
    elementHolder->SetActive(true);
    RewardElement::PopUp(*elementHolder);
    co_await RealSeconds(0.3 + 0.1 * double(Items().size()));
    chestPuppet->Play("Idle_2", true);
    co_await RealSeconds(0.7);
    SetContinue(true);
}

void RewardUI::OnClickClose() {
    if (!continueButton->IsActiveSelf()) return;
    if (const auto board = MinigameBoard::Current(); board && IsOpen()) board->GetBtnHome(FlyTime(Items()));
    const Layout closed = layout;
    RewardPopup::OnClickClose();
    onClosed->Invoke(closed);
}
