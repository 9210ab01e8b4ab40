// Popup with an animated gift box. The contents are saved as pending rewards by Init, and paid at the first tap after
// three seconds, or when the game is paused.
//
//     PopupGift::Init({items, "daily_quest"}, PopupGift::ordinaryBox, onContinue);
#pragma once

#include "game/rewards/RewardPopup.h"
#include "runtime/animation/Puppet.h"
#include "runtime/scene/Template.h"
#include "runtime/sound/Sound.h"

class PopupGift : public RewardPopup<PopupGift> {
public:
    // Boxes 0 to 4, from simple to precious; their pictures are "Rewards/box_<n>".
    static constexpr int ordinaryBox = 3, finestBox = 4;

    // `onClickContinue` is called once, after the payment, unless the scene ends first. It must only refresh the UI.
    static void Init(Reward reward, int boxId = ordinaryBox, std::function<void()> onClickContinue = {});
    // Shows rewards that are already pending.
    static void InitPending(const RewardBatch& batch, int boxId, std::function<void()> onClickContinue = {});

    void OnFrame() override;
    void OnPause(bool paused) override;

private:
    void Wrap(int boxId);
    Routine Unwrap();
    const SceneObject& CellOf(std::size_t index) const override { return elementHolder->Child(index); }

    Template elementTemplate;
    Handle<SceneObject> elementHolder, congratulationPanel, continueText;
    Handle<CanvasGroup> title;
    Handle<Puppet> boxReward;
    Sound shakeClip, openClip, rewardClip;
    float shownSeconds = 0;
    DESCRIBE(PopupGift, Popup, elementTemplate, elementHolder, congratulationPanel, continueText, title, boxReward, shakeClip, openClip,
             rewardClip)
};
