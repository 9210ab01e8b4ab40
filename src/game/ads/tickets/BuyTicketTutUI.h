// Popup that explains tickets once, when the player first gets some. A player at level 6 or higher who never had any
// gets two. The popup is created in advance, so that it receives the message about them.
#pragma once

#include "game/core/IMessageHandle.h"
#include "game/shell/popups/Popup.h"

class BuyTicketTutUI : public BasePopup<BuyTicketTutUI>, public IMessageHandle {
public:
    void Initialize() override;
    void HandleMessage(const Message& message) override;

private:
    DESCRIBE(BuyTicketTutUI, Popup)
};
