/*
 * Stores a reward as pending, queues a popup for it and plays the box animation. When its turn
 * comes, Wrap fills the cells, resets what an earlier showing may have left behind and starts
 * Unwrap, which replaces the box by its contents. Meanwhile OnFrame counts the time until a tap
 * may close the popup.
 */
#include "game/rewards/PopupGift.h"

#include "game/rewards/RewardElement.h"
#include "game/shell/sounds/AudioManager.h"
#include "runtime/base/Clock.h"
#include "runtime/scene/Tweens.h"
#include "runtime/ui/Button.h"

REGISTER(PopupGift)

namespace {
constexpr float unwrapSeconds = 2.8f;
// Longer than unwrapSeconds, so that a tap does not close the popup before the contents have
// appeared.
constexpr float secondsUntilTap = 3;
constexpr float cardsInARow = 7;  // more are shown smaller
}

void PopupGift::Init(Reward reward, int boxId, std::function<void()> onClickContinue) {
    // Set before AddPending, so that the saved batch has this group too.
    if (reward.source == "giftCode") reward.group = Constants::GroupVyr::MAIL_GIFTCODE;
    InitPending(Rewards::AddPending(reward), boxId, std::move(onClickContinue));
}

void PopupGift::InitPending(const RewardBatch& batch, int boxId, std::function<void()> onClickContinue) {
    QueueShow({batch->items, {batch}, std::move(onClickContinue)}, [boxId](PopupGift& gift) { gift.Wrap(boxId); });
}

void PopupGift::Wrap(int boxId) {
    RewardElement::Fill(*elementHolder, elementTemplate, Items());
    // Up to seven cards keep their full size; ten are scaled to 7 / 10 = 0.7.
    elementHolder->SetLocalScale(cardsInARow / std::max(cardsInARow, float(Items().size())));
    // A fade left from an earlier showing would make the title visible while the box is still
    // closed.
    Tween::StopAll(&*title);
    title->SetAlpha(0);
    continueText->SetActive(false);
    congratulationPanel->SetActive(false);
    boxReward->Object().SetActive(true);
    // Box ids outside the range use the nearest box: 7 becomes 4, and -1 becomes 0.
    boxReward->SetSkins({std::to_string(std::clamp(boxId, 0, finestBox))});
    boxReward->Play("idle");
    boxReward->Queue("idle");
    boxReward->Queue("start");
    AudioManager::PlaySfx(shakeClip);
    shownSeconds = 0;
    StartRoutine(Unwrap());
}

Routine PopupGift::Unwrap() {
    co_await Seconds(unwrapSeconds);
    congratulationPanel->SetActive(true);
    boxReward->Object().SetActive(false);
    title->FadeTo(1, 1);
    RewardElement::PopUp(*elementHolder);
    AudioManager::PlaySfx(openClip);
    // The hint follows about 3.8 seconds after the start, although taps already count after three.
    co_await RealSeconds(1);
    continueText->SetActive(true);
}

void PopupGift::OnFrame() {
    shownSeconds += Clock::FrameSeconds();
    if (shownSeconds <= secondsUntilTap || !Pointer::WasPressed() || !CanvasGroup::IsInteractable(Object())) return;
    AudioManager::PlaySfx(rewardClip);
    Button::NoteClick(Object().name);
    OnClickClose();
}

void PopupGift::OnPause(bool paused) {
    if (paused) PayNow();
}
