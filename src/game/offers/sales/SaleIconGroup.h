// The tab of one sale: its picture and name, its discount, and the time it has left. It is there while the sale runs.
#pragma once

#include "game/offers/sales/BaseSalePopup.h"
#include "game/shell/kit/TimeLeft.h"
#include "runtime/ui/Image.h"

class SaleIconGroup : public Component {
public:
    // It ends the sale when the countdown does.
    void Show(BaseSalePopup& sale);
    void SetChosen(bool isChosen);

private:
    Handle<Image> bg, icon;
    Handle<Text> textNamePack, textSale;
    Handle<TimeLeft> countDown;
    Color textColor, textColorDisable;
    DESCRIBE(SaleIconGroup, Component, bg, icon, textNamePack, textSale, countDown, textColor, textColorDisable)
};
