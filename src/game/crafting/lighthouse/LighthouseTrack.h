// The progress bar at the top of the lighthouse's popup, with a gift box at every milestone.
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
    // The points fly from a screen position to the bar, which then fills. A box that they reach stays closed until UpdateBoxes.
    Routine Advance(LighthouseStep step, Vector3 from);
    void UpdateBoxes(const LighthouseProgress& progress);

    // Returns the bar's value, from 0 to 1. The boxes are evenly spaced, whatever their points.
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
