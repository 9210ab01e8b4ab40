// The farewell: the islands of the chain light up one after the other, all helpers take a bow, and the way leads home.
#pragma once

#include "game/shell/popups/Popup.h"

class EndingPanel : public BasePopup<EndingPanel> {
public:
    void OnClickSailHome();

private:
    DESCRIBE(EndingPanel, Popup, OnClickSailHome)
};
