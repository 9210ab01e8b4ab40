// Asks a player who is known to be happy for a rating, and does not wait long for the shop's window.
#pragma once

#include "game/shell/popups/Popup.h"

class GoodRatePanel : public BasePopup<GoodRatePanel> {
public:
    void Show(std::string trigger);
    void OnClickRate();
    void OnClickContact();

private:
    std::string triggerQuest;  // the occasion
    DESCRIBE(GoodRatePanel, Popup, OnClickRate, OnClickContact)
};
