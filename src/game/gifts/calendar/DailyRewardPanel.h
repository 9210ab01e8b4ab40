// The calendar of seven gifts. Closing it takes all that are due. The dog of the last day can be looked at beforehand,
// on the island itself.
#pragma once

#include "game/core/IMessageHandle.h"
#include "game/gifts/calendar/DailyRewardElement.h"
#include "game/shell/hints/PassiveTutorialObject.h"
#include "game/shell/popups/Popup.h"
#include "runtime/sound/Sound.h"

class DailyRewardPanel : public BasePopup<DailyRewardPanel>, public IMessageHandle {
public:
    // When it is its turn among the popups.
    static void Show();
    static bool IsPopupInative() { return !IsShowing(); }

    void Initialize() override;
    void OnClickClose() override;
    void OnClickInfo();
    void OnClickBack();
    // For testers: all gifts are untaken again.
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
