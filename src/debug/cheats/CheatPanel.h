// The popup with the testers' cheats (`CheatButton`). It is opened from the HUD and the settings.
#pragma once

#include "game/shell/popups/Popup.h"

class CheatPanel : public BasePopup<CheatPanel> {
public:
    void Show() { Open(); }

private:
    DESCRIBE(CheatPanel, Popup, Show)
};
