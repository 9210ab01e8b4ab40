// The popup in which a tester finds the levers of the CheatButton beside it. The HUD and the settings lead here.
#pragma once

#include "game/shell/popups/Popup.h"

class CheatPanel : public BasePopup<CheatPanel> {
public:
    void Show() { Open(); }

private:
    DESCRIBE(CheatPanel, Popup, Show)
};
