// The popup of the gift calendar. Closing it claims all available gifts. The player can have a look at the last day's
// gift, a dog, on the island.
#pragma once

#include "game/core/IMessageHandle.h"
#include "game/gifts/calendar/DailyRewardElement.h"
#include "game/shell/hints/PassiveTutorialObject.h"
#include "game/shell/popups/Popup.h"
#include "runtime/sound/Sound.h"

class DailyRewardPanel : public BasePopup<DailyRewardPanel>, public IMessageHandle {
public:
    // Opens the calendar through the popup queue.
    static void Show();
    static bool IsPopupInative() { return !IsShowing(); }

    void Initialize() override;
    void OnClickClose() override;
    void OnClickInfo();
    void OnClickBack();
    // For testers: marks all gifts as not claimed.
    void DeleteKey();

    void HandleMessage(const Message& message) override;
    void OnPause(bool paused) override;
    void OnDisabled() override { LeavePreview(); }

private:
    void InitPanel();
    Routine CountDown();
    void CheckPassiveTut();
    Routine ShowPreview();
    void LeavePreview();

    std::vector<Handle<DailyRewardElement>> elements;
    Handle<Text> countDownText, textClose;
    Handle<SceneObject> background, showInfo, btnClose;
    Sound appearClip, claimClip;
    Handle<PassiveTutorialObject> passiveTutObject;
    Handle<SceneObject> dogSpawn;
    DESCRIBE(DailyRewardPanel, Popup, elements, countDownText, textClose, background, showInfo, btnClose, appearClip, claimClip,
             OnClickInfo, OnClickBack, DeleteKey)
};
