// "Do you like the game?" Who does is led to the shop, who does not to the feedback.
#pragma once

#include "game/shell/popups/Popup.h"

class RatePanel : public BasePopup<RatePanel> {
public:
    void Show(std::string trigger);
    void OnClickRate();
    void OnClickFeedback();
    void OnClickContact();

private:
    std::string triggerQuest;  // the occasion
    DESCRIBE(RatePanel, Popup, OnClickRate, OnClickFeedback, OnClickContact)
};
