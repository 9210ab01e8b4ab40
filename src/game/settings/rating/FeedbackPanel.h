// Invites the player to write to the developer.
#pragma once

#include "game/shell/popups/Popup.h"

class FeedbackPanel : public BasePopup<FeedbackPanel> {
public:
    void Show() { Open(); }
    void OnClickContact();
    // A player who came from the rating and leaves without writing may be asked again, unless the settings have opened this popup before.
    void OnClickClose() override;

private:
    DESCRIBE(FeedbackPanel, Popup, OnClickContact)
};
