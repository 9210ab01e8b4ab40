// The piggy bank from near: how full it is, and the button that breaks it once it is. The first time, and on request,
// three pictures tell how it works.
#pragma once

#include "game/shell/kit/ProgressBar.h"
#include "game/shell/kit/TimeLeft.h"
#include "game/shell/popups/Popup.h"
#include "game/store/CustomPack.h"
#include "runtime/ui/Button.h"

class PiggyPanel : public BasePopup<PiggyPanel> {
public:
    void Show();
    void OnClickClose() override;
    void OnClickTut();
    void CloseTut();
    void Leave();  // also after a purchase

private:
    void InitPanel();

    Handle<SceneObject> body, tutPanel;
    std::vector<Handle<SceneObject>> tutSteps;  // they appear one after the other
    Handle<SceneObject> closeTut;
    Handle<SceneObject> saleIcon, gemIcon;  // of a full bank
    Handle<Image> belly;
    Handle<Text> saleText, gemRewardText, desText;
    Handle<ProgressBar> progressBar;
    Handle<TimeLeft> countdown;
    Handle<CustomPack> iapButton;
    DESCRIBE(PiggyPanel, Popup, body, tutPanel, tutSteps, closeTut, saleIcon, gemIcon, belly, saleText, gemRewardText, desText, progressBar,
             countdown, iapButton, OnClickTut, CloseTut, Leave)
};
