// Farewell popup at the end of the story: the islands light up one after the other, all helpers bow, and a button leads home.
#pragma once

#include "game/shell/popups/Popup.h"

class EndingPanel : public BasePopup<EndingPanel> {
public:
    void OnClickSailHome();

private:
    DESCRIBE(EndingPanel, Popup, OnClickSailHome)
};
