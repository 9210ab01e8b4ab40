// The popup of the garden event. The main page shows the garden's objects and their prices in points. After a tap on
// an object, the popup closes and shows the object in the garden, where the player can buy it; then the popup opens
// again. The other pages give the final reward, sell more time, and show the garden's end.
#pragma once

#include "game/events/garden/GardenElement.h"
#include "game/events/garden/GardenObjectHolder.h"
#include "game/events/garden/GardenRun.h"
#include "game/liveops/line/EventPopup.h"
#include "game/rewards/PopupGiftInfo.h"
#include "game/shell/interface/ScrollViewHelper.h"
#include "game/shell/kit/PriceButton.h"
#include "game/shell/kit/ProgressBar.h"
#include "runtime/scene/StateMachine.h"
#include "runtime/sound/Sound.h"

class GardenEventPanel : public BasePopup<GardenEventPanel, EventPopup> {
public:
    // Returns an empty handle if there is nothing to show.
    Handle<Popup> Show();
    // Shows the last page of a garden that has already ended.
    Handle<Popup> ShowOver(const GardenRun::State& over);
    // True after the panel has shown another page than Main in this run of the game.
    static inline PerRun<bool> hasShownEnd;

    void OnClickShowReward(int milestone);
    void OnClickPreviewAll();
    void OnClickClaimFinalReward();
    void OnClickBuyMoreTime();
    void OnClickClose() override;
    void AutoClose() override { OnClickClose(); }

private:
    Handle<Popup> ShowPage(GardenRun::Page page);
    void ApplyGardenLook() const;
    void ShowMain();
    void ShowObjects();
    void ShowBar();
    void ShowMilestones(int spent) const;
    void ShowEarnedRewards();
    void ShowFinalReward();
    void ShowOfferOfTime();
    void ShowEnd();

    // Closes the panel while the player looks at the garden.
    void TemporaryClose() { RunTweenClosePopup(); }
    void TryOut(const GardenObjectConfig& object);
    bool Place(const GardenObjectConfig& object);
    void PlaceFinalObject();
    static void Reopen();
    static void ReopenAfterDialog(const std::string& dialog);
    static Handle<GardenObjectHolder> HolderOf(const std::string& gardenObject);

    Handle<StateMachine> pages;
    std::vector<Handle<Text>> textsEventName;
    std::vector<Handle<Image>> grounds, centrepieces;
    Handle<Text> textPoint;
    Handle<Image> iconPoint;
    Template element;
    Handle<SceneObject> elements;
    Handle<ScrollViewHelper> scroll;
    Handle<ProgressBar> sliderProgress;
    std::vector<Handle<SceneObject>> iconsRewardBox, iconsRewardBoxOpened;  // one for each milestone
    Handle<PopupGiftInfo> popupGiftInfo;
    Template rewardCell;
    Handle<SceneObject> finalRewards;
    Handle<PriceButton> textBuyTimePrice;
    Handle<Text> textBuyTimeDes, textEnd;
    Sound musicClip, placeObjectClip, finalClip;

    GardenRun::State gardenEventState;
    Found<EventGarden> config;
    std::vector<Handle<GardenElement>> gardenElements;
    std::vector<RewardBatch> earned;  // prizes of the last purchases, which are pending rewards and have not been shown yet
    bool hasGivenReward = false;
    DESCRIBE(GardenEventPanel, EventPopup, pages, textsEventName, grounds, centrepieces, textPoint, iconPoint, element, elements, scroll,
             sliderProgress, iconsRewardBox, iconsRewardBoxOpened, popupGiftInfo, rewardCell, finalRewards, textBuyTimePrice,
             textBuyTimeDes, textEnd, musicClip, placeObjectClip, finalClip, OnClickShowReward, OnClickPreviewAll, OnClickClaimFinalReward,
             OnClickBuyMoreTime)
};
