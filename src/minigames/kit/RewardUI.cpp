#include "minigames/kit/RewardUI.h"

#include "game/rewards/ItemProp.h"
#include "game/rewards/RewardElement.h"
#include "game/shell/sounds/AudioManager.h"
#include "minigames/kit/EditionLook.h"
#include "minigames/kit/MinigameBoard.h"
#include "runtime/scene/Tweens.h"

REGISTER(RewardUI)
REGISTER(RewardCard)

namespace {
constexpr float chestAbove = 560, chestGround = -236;
constexpr float fallSeconds = 1, pictureSeconds = 0.1f, flightSeconds = 1;
}

float RewardUI::FlyTime(const std::vector<CountObject>& items) {
    float seconds = flightSeconds;
    for (const CountObject& item : items) seconds += pictureSeconds * float(std::min(item.count, ItemProp::MostPictures()));
    return seconds;
}

// Its turn holds the token until it is over, also when it never came.
Wait RewardUI::Show(const Edition& edition, const std::vector<RewardAny>& rewards, Layout layout) {
    const auto token = std::make_shared<bool>();
    ShowInTurn({edition.Pictured(rewards), {}, [token] {}}, [&edition, layout](RewardUI& popup) { popup.Fill(edition, layout); });
    return Until([turn = std::weak_ptr(token)] { return turn.expired(); });
}

void RewardUI::Fill(const Edition& edition, Layout newLayout) {
    layout = newLayout;
    Dress(Object(), edition);
    RewardElement::Fill(*elementHolder, elementTemplate, Items());
    finalReward->SetActive(layout == Layout::FinalReward);
    elementHolder->SetActive(layout == Layout::List);
    chest->SetActive(layout == Layout::Milestone);
    SetContinue(false);
    StartRoutine(Appear());
}

// Whoever still taps at something else must not miss what he has won.
Routine RewardUI::Appear() {
    if (layout == Layout::Milestone) co_await OpenChest();
    else {
        AudioManager::PlaySfx(appearClip);
        co_await RealSeconds(1);
    }
    SetContinue(true);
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
}

void RewardCard::OnClick() { RewardUI::Instance()->OnClickReward(Object().ChildIndex()); }

void RewardUI::OnClickReward(int index) {
    const auto board = MinigameBoard::Current();
    if (!board || !board->OnClickReward(Items().at(std::size_t(index)).id)) OnClickClose();
}

void RewardUI::OnClickClose() {
    if (!continueButton->IsActiveSelf()) return;
    if (const auto board = MinigameBoard::Current(); board && IsOpen()) {
        std::vector<CountObject> home = Items();
        std::erase_if(home,
                      [&](const CountObject& item) { return ItemProp::GetPropTargetPos(item.id).Peek() != board->HomeButton().Peek(); });
        if (!home.empty()) board->GetBtnHome(FlyTime(home));
    }
    const Layout closed = layout;
    RewardPopup::OnClickClose();
    onClosed->Invoke(closed);
}
