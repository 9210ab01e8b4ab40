// Explains, once, what tickets are for: when the player first gets some. Who reaches level 6 without any is given two.
// It is made ahead of its use, so that it hears of them.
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
