// Asks a player who is known to like the game for a rating, and waits only 3 seconds for the store's review window. Unused so far.
#pragma once

#include "game/shell/popups/Popup.h"

class GoodRatePanel : public BasePopup<GoodRatePanel> {
public:
    void Show(std::string trigger);
    void OnClickRate();
    void OnClickContact();

private:
    std::string triggerQuest;  // the quest that led to the question
    DESCRIBE(GoodRatePanel, Popup, OnClickRate, OnClickContact)
};
