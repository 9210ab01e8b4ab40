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
constexpr float chestMiddle = -115, chestGround = -236;
constexpr float fallSeconds = 1, pictureSeconds = 0.1f, flightSeconds = 1;
}

float RewardUI::FlyTime(const std::vector<CountObject>& items) {
    int most = 0;  // icons of one item; all items fly at the same time
    for (const CountObject& item : items) most = std::max(most, std::min(item.count, ItemProp::MostPictures()));
    return flightSeconds + pictureSeconds * float(most);
}

// The close callback owns the token, so the wait also ends if the popup is never shown.
Wait RewardUI::Show(const Edition& edition, const std::vector<RewardAny>& rewards, Layout layout) {
    const auto token = std::make_shared<bool>();
    QueueShow({edition.WithPictureId(rewards), {}, [token] {}}, [&edition, layout](RewardUI& popup) { popup.Fill(edition, layout); });
    return Until([turn = std::weak_ptr(token)] { return turn.expired(); });
}

void RewardUI::Fill(const Edition& edition, Layout newLayout) {
    layout = newLayout;
    ApplyLook(Object(), edition);
    RewardElement::Fill(*elementHolder, elementTemplate, Items());
    finalReward->SetActive(layout == Layout::FinalReward);
    elementHolder->SetActive(layout != Layout::FinalReward);
    title->SetActive(layout != Layout::FinalReward);  // the final decoration has its name there
    for (SceneObject* place : elementHolder->Children()) {
        SceneObject& card = place->Child(0);
        Tween::StopAll(&card);
        card.SetAnchoredPosition({});
        card.SetLocalScale(layout == Layout::Milestone ? 0 : 1);  // still in the chest
        place->Child(1).SetActive(false);
    }
    chest->SetActive(layout == Layout::Milestone);
    SetContinue(false);
    StartRoutine(Appear());
}

// For a moment the popup cannot be closed, so that a tap meant for something else does not skip it.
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

// The chest appears where the board's chest has stopped, and the rewards fly out of it one after the other.
Routine RewardUI::OpenChest() {
    constexpr float rising = 0.45f, inTheMouth = 0.3f;
    const std::size_t count = Items().size();
    burst->SetActive(false);
    chestPuppet->Play("Idle", true);
    chest->SetAnchoredPosition({0, chestMiddle});
    co_await RealSeconds(0.2);
    MoveAnchoredTo(*chest, {0, chestGround}, fallSeconds).Ease(EaseKind::OutBounce);
    co_await RealSeconds(1.2);
    chestPuppet->Play("open_chest");
    co_await RealSeconds(0.7);
    AudioManager::PlaySfx(chestSound);
    burst->SetActive(true);
    for (std::size_t i = 0; i < count; ++i) {
        SceneObject& place = elementHolder->Child(i);
        SceneObject& card = place.Child(0);
        card.SetPosition(burst->Position());
        card.SetLocalScale(inTheMouth);
        MoveAnchoredTo(card, {}, rising).Ease(EaseKind::OutBack).OnEnd([&place] { place.Child(1).SetActive(true); });
        ScaleTo(card, 1, rising).Ease(EaseKind::OutBack);
        co_await RealSeconds(0.15);
    }
    co_await RealSeconds(rising);
    chestPuppet->Play("Idle_2", true);
    co_await RealSeconds(0.2);
}

void RewardCard::OnClick() { RewardUI::Instance()->OnClickReward(Object().Parent()->ChildIndex()); }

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
        constexpr float afterLanding = 1;  // seconds
        if (!home.empty()) board->GetBtnHome(FlyTime(home) + afterLanding);
    }
    const Layout closed = layout;
    RewardPopup::OnClickClose();
    onClosed->Invoke(closed);
}
