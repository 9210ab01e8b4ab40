// The popup of a milestone event: all milestones in a row, the progress towards the next one, and a character who
// comments on it. A claimed prize belongs to the player from the tap on; the animations only show it.
#pragma once

#include "game/liveops/line/EventPopup.h"
#include "game/liveops/milestones/MilestoneElement.h"
#include "game/rewards/PopupGiftInfo.h"
#include "game/shell/interface/ScrollViewHelper.h"
#include "game/shell/kit/ProgressBar.h"
#include "runtime/scene/Template.h"
#include "runtime/sound/Sound.h"

class MilestoneUI : public EventPopup {
public:
    Handle<Popup> Show();
    void OnClickClaim();

    void OnEnabled() override;
    void OnDisabled() override;

protected:
    virtual MilestoneEvent& Ladder() const = 0;

private:
    void SetupData();
    void UpdatePopupInfo();
    void ShowNext(const MilestoneConfig& next);
    void ShowGiftInfo(MilestoneElement& milestone);
    void ScrollToCurrent();

    Handle<SceneObject> elementHolder;
    Template elementTemplate;
    std::vector<float> heights;  // of the milestones above the middle of the row; starts again after the last one
    Handle<ScrollViewHelper> scroll;
    bool beginsAtFirst = false;  // whether each opening scrolls from the first milestone to the current one
    Handle<Image> iconReward;
    Handle<Text> textRewardQuantity;
    Handle<ProgressBar> progress;
    Handle<SceneObject> btnClaim;
    Handle<SceneObject> dialogPanel;
    Handle<Text> textDialog;
    Handle<PopupGiftInfo> popupGiftInfo;
    Handle<InfoBubble> popupBoxToolInfo;
    Sound rewardClip;
    DESCRIBE(MilestoneUI, EventPopup, elementHolder, elementTemplate, heights, scroll, beginsAtFirst, iconReward, textRewardQuantity,
             progress, btnClaim, dialogPanel, textDialog, popupGiftInfo, popupBoxToolInfo, rewardClip, OnClickClaim)
};
