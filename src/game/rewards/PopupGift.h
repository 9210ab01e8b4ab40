// A gift box that hops, shakes and bursts open. What is in it is owed from the call on, and paid at the first tap after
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
    // Boxes 0 to 4 are ever finer; their pictures are "Rewards/box_<n>".
    static constexpr int ordinaryBox = 3, finestBox = 4;

    // `onClickContinue` runs once, after the payment, unless the scene ends first. It only refreshes views.
    static void Init(Reward reward, int boxId = ordinaryBox, std::function<void()> onClickContinue = {});
    // For what has been owed for a while.
    static void InitOwed(const RewardBatch& batch, int boxId, std::function<void()> onClickContinue = {});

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
