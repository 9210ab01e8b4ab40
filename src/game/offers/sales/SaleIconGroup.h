// Tab of one sale: picture, name, discount and remaining time. It is visible while the sale is running.
#pragma once

#include "game/offers/sales/BaseSalePopup.h"
#include "game/shell/kit/TimeLeft.h"
#include "runtime/ui/Image.h"

class SaleIconGroup : public Component {
public:
    // Also ends the sale when the countdown is over.
    void Show(BaseSalePopup& sale);
    void SetChosen(bool isChosen);

private:
    Handle<Image> bg, icon;
    Handle<Text> textNamePack, textSale;
    Handle<TimeLeft> countDown;
    Color textColor, textColorDisable;
    DESCRIBE(SaleIconGroup, Component, bg, icon, textNamePack, textSale, countDown, textColor, textColorDisable)
};
