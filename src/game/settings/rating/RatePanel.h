// Asks whether the player likes the game. Those who do are led to the store, the others to the feedback.
#pragma once

#include "game/shell/popups/Popup.h"

class RatePanel : public BasePopup<RatePanel> {
public:
    void Show(std::string trigger);
    void OnClickRate();
    void OnClickFeedback();
    void OnClickContact();

private:
    std::string triggerQuest;  // the quest that led to the question, or "manual"
    DESCRIBE(RatePanel, Popup, OnClickRate, OnClickFeedback, OnClickContact)
};
