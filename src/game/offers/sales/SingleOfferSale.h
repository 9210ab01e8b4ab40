// Sale of one pack: shows the main item in large, the others beside it, and one button.
#pragma once

#include "game/offers/SaleElement.h"
#include "game/offers/sales/BaseSalePopup.h"
#include "game/store/CustomPack.h"

class SingleOfferSale : public BaseSalePopup {
protected:
    using BaseSalePopup::BaseSalePopup;
    void FillPage(const Pack& pack) override;

    Handle<CustomPack> buttonBuy;

private:
    std::string mainItem;
    Handle<SaleElement> mainElement;
    std::vector<Handle<SaleElement>> sideElements;
    Handle<Text> textSale;
    DESCRIBE(SingleOfferSale, BaseSalePopup, mainItem, mainElement, sideElements, textSale, buttonBuy)
};
