// The popup of a ladder of prizes: all rungs in a row, the next prize with how far the player is, and somebody who
// comments on it. What is claimed is the player's at the tap; the rest is show.
#pragma once

#include "game/liveops/line/EventPopup.h"
#include "game/liveops/milestones/MilestoneRung.h"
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
    void ShowGiftInfo(MilestoneRung& rung);
    void ScrollToCurrent();

    Handle<SceneObject> elementHolder;
    Template elementTemplate;
    std::vector<float> heights;  // of the rungs, over and over
    Handle<ScrollViewHelper> scroll;
    bool beginsAtFirst = false;  // each opening passes all rungs on the way to the next one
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
