// The lagoon board. Above the ring is a bar with the milestones; a tap on a milestone shows its prizes.
#pragma once

#include "game/events/boards/DiceBoardUI.h"
#include "game/rewards/PopupGiftInfo.h"
#include "game/shell/kit/ProgressBar.h"
#include "runtime/ui/Slider.h"

// A milestone on the bar.
class LiveopsDiceMilestoneElement : public Component {
public:
    void SetupData(int number, std::function<void(int)> onTap);
    void Init();
    void OnClick() { onClick(index); }

private:
    Handle<Text> textPoint;
    Handle<SceneObject> tick;
    int index = -1;
    std::function<void(int)> onClick;
    DESCRIBE(LiveopsDiceMilestoneElement, Component, textPoint, tick, OnClick)
};

class LiveopsDiceMainUI : public DiceBoardUI {
public:
    // Shows how to get throws.
    void OnClickTut();

protected:
    DiceEvent& Board() const override;
    void OnLackThrow() override { OnClickTut(); }
    void Refresh() override;
    std::vector<std::pair<std::string, Handle<SceneObject>>> RewardTargets() const override;

private:
    void ShowGiftInfo(int index);

    std::vector<Handle<LiveopsDiceMilestoneElement>> milestones;
    Handle<PopupGiftInfo> popupGiftInfo;
    Handle<Slider> sliderMileStone;
    Handle<ProgressBar> sliderEnergy;
    Handle<SceneObject> popupTut;
    Handle<Text> textTut;
    Handle<SceneObject> imageProgress;
    DESCRIBE(LiveopsDiceMainUI, DiceBoardUI, milestones, popupGiftInfo, sliderMileStone, sliderEnergy, popupTut, textTut, imageProgress,
             OnClickTut)
};
