#include "game/treasures/chests/OpenChest.h"

#include "game/rewards/CardAlbum.h"
#include "game/rewards/RewardElement.h"
#include "game/shell/sounds/AudioManager.h"
#include "runtime/base/Clock.h"
#include "runtime/scene/Tweens.h"
#include "runtime/ui/Button.h"

REGISTER(OpenChest)

void OpenChest::Init(const std::vector<CountObject>& rewards, int boxId, std::string source) {
    batch = Rewards::AddPending({rewards, std::move(source)});
    Object().SetActive(true);
    RewardElement::Fill(*elementHolder, elementTemplate, rewards);
    Tween::StopAll(&*title);
    title->SetAlpha(0);
    continueText->SetActive(false);
    congratulationPanel->SetActive(false);
    boxReward->SetSkins({std::to_string(boxId)});
    boxReward->Play("idle");
    boxReward->Queue("open", true);
    appearTimeStamp = Clock::GameSeconds();
    StartRoutine(Congratulate());
}

Routine OpenChest::Congratulate() {
    co_await Seconds(3.333f);
    congratulationPanel->SetActive(true);
    title->FadeTo(1, 1);
    RewardElement::PopUp(*elementHolder);
    AudioManager::PlaySfx(openClip);
    co_await RealSeconds(1);
    continueText->SetActive(true);
}

void OpenChest::OnFrame() {
    constexpr double secondsUntilTap = 4;
    if (!Pointer::WasPressed() || Clock::GameSeconds() - appearTimeStamp <= secondsUntilTap) return;
    Button::NoteClick(Object().name);
    Settle();
    OnClickContinue();
}

void OpenChest::Settle() {
    if (const RewardBatch pending = std::exchange(batch, {})) {
        if (Rewards::Pay(pending, *elementHolder)) AudioManager::PlaySfx(rewardClip);
        OpenCardPacks();
    }
    Object().SetActive(false);
}

void OpenChest::OnPause(bool paused) {
    if (paused && batch) Rewards::Pay(batch);
}
