// The panel of a garden: what stands in it one day, and what that costs. A tap on an object leads to its place, where it can be
// looked at and put up; then the panel comes back. Its other pages give the last reward, sell more time and say goodbye.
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
    // Empty when there is nothing to show.
    Handle<Popup> Show();
    // Says goodbye to one whose books are closed.
    Handle<Popup> ShowOver(const GardenRun::State& over);
    // In this run of the game, that the time is up.
    static inline PerRun<bool> hasShownEnd;

    void OnClickShowReward(int milestone);
    void OnClickPreviewAll();
    void OnClickClaimFinalReward();
    void OnClickBuyMoreTime();
    void OnClickClose() override;
    void AutoClose() override { OnClickClose(); }

private:
    Handle<Popup> ShowPage(GardenRun::Page page);
    void Dress() const;
    void ShowMain();
    void ShowObjects();
    void ShowBar();
    void ShowMilestones(int spent) const;
    void HandOverEarned();
    void ShowFinalReward();
    void ShowOfferOfTime();
    void ShowEnd();

    // Away for as long as the player looks at the garden.
    void TemporaryClose() { RunTweenClosePopup(); }
    void TryOut(const GardenObjectConfig& object);
    bool Place(const GardenObjectConfig& object);
    void PlaceFinalObject();
    static void Return();
    static void ComeBack(const std::string& dialog);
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
    std::vector<RewardBatch> earned;  // by the last purchases; they are owed, and only wait to be shown
    bool hasGivenReward = false;
    DESCRIBE(GardenEventPanel, EventPopup, pages, textsEventName, grounds, centrepieces, textPoint, iconPoint, element, elements, scroll,
             sliderProgress, iconsRewardBox, iconsRewardBoxOpened, popupGiftInfo, rewardCell, finalRewards, textBuyTimePrice,
             textBuyTimeDes, textEnd, musicClip, placeObjectClip, finalClip, OnClickShowReward, OnClickPreviewAll, OnClickClaimFinalReward,
             OnClickBuyMoreTime)
};
