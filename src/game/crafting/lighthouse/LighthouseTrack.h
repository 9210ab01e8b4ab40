// The bar at the top of the lighthouse's popup, along which points climb from gift box to gift box.
#pragma once

#include "game/crafting/lighthouse/LighthouseMilestoneElement.h"
#include "game/rewards/PopupGiftInfo.h"
#include "runtime/scene/Template.h"
#include "runtime/ui/ScrollView.h"
#include "runtime/ui/Slider.h"

class LighthouseTrack : public Component {
public:
    void InitMilestones();
    void Show(const LighthouseProgress& progress);
    // The points fly there from a place on the screen, and the bar follows. A box that they reach is still closed.
    Routine Advance(LighthouseStep step, Vector3 from);
    void UpdateBoxes(const LighthouseProgress& progress);

    // The boxes stand evenly, whatever their points.
    static float GetSliderValue(int points);

private:
    void ScrollTo(float value, float seconds);
    void OnClickRewardBox(std::size_t index);

    Template rewardBox;
    Handle<ScrollView> scrollRect;
    Handle<Slider> progressBarSlider;
    Handle<SceneObject> startPointProgress;
    Handle<PopupGiftInfo> popupGiftInfo;
    std::vector<Handle<LighthouseMilestoneElement>> milestoneElements;
    Tween sliding, scrolling;
    DESCRIBE(LighthouseTrack, Component, rewardBox, scrollRect, progressBarSlider, startPointProgress, popupGiftInfo)
};
