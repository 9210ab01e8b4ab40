// The wheel of fortune: one free spin a day, more spins for an ad or two gems, and a gift box for every tenth spin.
// The price and the prize of a spin are saved at once; the turning wheel only shows the result.
#pragma once

#include "game/catalog/offers/WheelData.h"
#include "game/rewards/PopupGiftInfo.h"
#include "game/rewards/RewardElement.h"
#include "game/save/player/DataWrapperReward.h"
#include "game/shell/kit/ProgressBar.h"
#include "game/shell/popups/Popup.h"
#include "runtime/sound/Sound.h"

class PirateWheel : public BasePopup<PirateWheel> {
public:
    // Returns the segment for a random number from 0 to 99.
    static std::size_t GetIndexAngle(const WheelData& wheel, int roll);

    void Initialize() override;
    void Show();
    void OnClickTurnWheelFree();
    void OnClickTurnWheelGem();
    void OnCompleteWatchAds();
    void OnCloseAds() { CheckShowButton(); }
    void OnClickBox(int index);
    void OnClickClose() override;

private:
    struct Spin {
        std::size_t segment = 0;
        RewardBatch prize;
        std::optional<int> boxNumber;
        RewardBatch box;
    };

    Routine CountDown();
    void CheckShowButton();
    void ResetProgress();
    void Draw(const std::string& paidWith, bool isFromOutside = false);
    void CountSpin(bool isFromOutside);
    Routine TurnWheelWithAds();
    Routine TurnWheel();
    void GiveAwardByAngle();
    void OnTweenComplete() override;

    Handle<SceneObject> circleWheel, pointer, raycastBlock, btnSpinFree, btnSpinGem, btnSpinAds;
    std::vector<Handle<RewardElement>> elements;
    Handle<ProgressBar> progressBar;
    Handle<Text> textAdsRemaining, textCountDown;
    std::vector<Handle<SceneObject>> boxRewardClosedIcons, boxRewardOpenedIcons;
    Handle<PopupGiftInfo> popupInfo;
    Sound spinClip, tickClip, rewardClip, openBoxClip;
    WheelData data;
    std::optional<Spin> spin;  // the current spin, until its prize has been shown
    DESCRIBE(PirateWheel, Popup, circleWheel, pointer, raycastBlock, btnSpinFree, btnSpinGem, btnSpinAds, elements, progressBar,
             textAdsRemaining, textCountDown, boxRewardClosedIcons, boxRewardOpenedIcons, popupInfo, spinClip, tickClip, rewardClip,
             openBoxClip, Show, OnClickTurnWheelFree, OnClickTurnWheelGem, OnCompleteWatchAds, OnCloseAds, OnClickBox)
};
