// The popup in which the player can restart an unfinished garden for gems.
#pragma once

#include "game/shell/kit/PriceButton.h"
#include "game/shell/popups/Popup.h"

class GardenBuyTimePanel : public BasePopup<GardenBuyTimePanel> {
public:
    void Show(int eventId);
    void OnClickBuy();

private:
    Handle<PriceButton> textPrice;
    Handle<Text> textDes;
    Handle<Image> picture;
    DESCRIBE(GardenBuyTimePanel, Popup, textPrice, textDes, picture, OnClickBuy)
};
