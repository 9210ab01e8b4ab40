// The popup of the lighthouse. Its recipes open one after the other, and what is made of them brings points for the
// track at its top. The first time, a page explains that.
#pragma once

#include "game/crafting/lighthouse/LighthouseRewardPopup.h"
#include "game/crafting/lighthouse/LighthouseTrack.h"
#include "game/crafting/lighthouse/LighthouseUnlockItem.h"
#include "game/crafting/lighthouse/PopupToolInfo.h"
#include "game/crafting/popup/CraftingPopup.h"

class LighthouseCraftingUI : public BasePopup<LighthouseCraftingUI, CraftingPopup> {
public:
    void Init();
    // For a lighthouse item that was collected at this place of the screen: books what it brings, and shows that in its turn.
    static void IncreasePointOnProgress(const std::string& toolId, Vector3 from);

    void OnClickBtnRewardUnlocked();
    void ShowInfoPage(bool on);

    void Initialize() override;

private:
    void ShowCards(int itemUnlock);
    void ShowFrame(bool on);
    Routine ProgressBarHandle(LighthouseStep step, Vector3 from);
    void CheckHints() override;

    Handle<LighthouseTrack> track;
    Handle<PopupToolInfo> popupToolInfo;
    Handle<LighthouseUnlockItem> popupUnlockItem;
    Handle<LighthouseRewardPopup> rewardPopup;
    Handle<SceneObject> tutPopup, touchBlocker;
    DESCRIBE(LighthouseCraftingUI, CraftingPopup, track, popupToolInfo, popupUnlockItem, rewardPopup, tutPopup, touchBlocker, Init,
             OnClickBtnRewardUnlocked, ShowInfoPage)
};
