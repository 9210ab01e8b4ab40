// The popup of the lighthouse. Its recipes are unlocked one after the other, and its items bring points for the
// progress bar at the top. An information page is shown the first time.
#pragma once

#include "game/crafting/lighthouse/LighthouseRewardPopup.h"
#include "game/crafting/lighthouse/LighthouseTrack.h"
#include "game/crafting/lighthouse/LighthouseUnlockItem.h"
#include "game/crafting/lighthouse/PopupToolInfo.h"
#include "game/crafting/popup/CraftingPopup.h"

class LighthouseCraftingUI : public BasePopup<LighthouseCraftingUI, CraftingPopup> {
public:
    void Init();
    // Called when a lighthouse item is collected. Saves the progress at once and queues the animation, which starts
    // at this screen position.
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
