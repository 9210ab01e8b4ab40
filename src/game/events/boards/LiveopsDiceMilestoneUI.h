// The shop of the winter board, where the player buys prizes for points. Each stage is a column of prizes. It opens
// when everything in the previous stage has been bought.
#pragma once

#include "game/events/boards/LiveopsDiceNoelController.h"
#include "game/shell/interface/ScrollViewHelper.h"
#include "game/shell/kit/TimeLeft.h"
#include "game/shell/popups/Popup.h"
#include "runtime/scene/Template.h"
#include "runtime/ui/Image.h"

// One prize.
class LiveopsDiceMilestoneRewardElement : public Component {
public:
    void SetupData(int stage, int reward);
    void Init();
    void OnClick();

private:
    Handle<Image> imageBackground, iconReward;
    Sprite spriteBackgroundSpecial, spriteBackgroundNormal;
    Handle<Text> textQuantity, textPoint;
    Handle<SceneObject> tick, pricePanel, lockGO, activePanel;
    int milestoneIndex = 0;
    int rewardIndex = -1;
    DESCRIBE(LiveopsDiceMilestoneRewardElement, Component, imageBackground, iconReward, spriteBackgroundSpecial, spriteBackgroundNormal,
             textQuantity, textPoint, tick, pricePanel, lockGO, activePanel, OnClick)
};

// One stage.
class LiveopsDiceStageElement : public Component {
public:
    void SetupData(const LiveopsDiceConfig::Milestone& stage);
    void Init();

private:
    Handle<Text> title;
    std::vector<Handle<LiveopsDiceMilestoneRewardElement>> elements;
    DESCRIBE(LiveopsDiceStageElement, Component, title, elements)
};

class LiveopsDiceMilestoneUI : public BasePopup<LiveopsDiceMilestoneUI> {
public:
    void Show();
    void OnClickCheat();  // for testers

    void OnEnabled() override;

private:
    void SetupData();
    void Init();

    Handle<SceneObject> elementHolder;
    Template elementTemplate;
    Handle<ScrollViewHelper> scroll;
    Handle<Text> textPoint;
    Handle<TimeLeft> textTime;
    DESCRIBE(LiveopsDiceMilestoneUI, Popup, elementHolder, elementTemplate, scroll, textPoint, textTime, OnClickCheat)
};
