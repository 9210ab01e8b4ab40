// Popup of the piggy bank. Shows how full it is, and has a button to buy it when it is full. An explanation in three
// pictures opens the first time and on request.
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
    void Leave();  // closes the popup; also called after a purchase

private:
    void InitPanel();

    Handle<SceneObject> body, tutPanel;
    std::vector<Handle<SceneObject>> tutSteps;  // they appear one after the other
    Handle<SceneObject> closeTut;
    Handle<SceneObject> saleIcon, gemIcon;  // visible if the bank is full
    Handle<Image> belly;
    Handle<Text> saleText, gemRewardText, desText;
    Handle<ProgressBar> progressBar;
    Handle<TimeLeft> countdown;
    Handle<CustomPack> iapButton;
    DESCRIBE(PiggyPanel, Popup, body, tutPanel, tutSteps, closeTut, saleIcon, gemIcon, belly, saleText, gemRewardText, desText, progressBar,
             countdown, iapButton, OnClickTut, CloseTut, Leave)
};
