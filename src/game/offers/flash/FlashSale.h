// Flash offer of energy for money, when energy has run out. If it may not be shown now, the energy tab opens.
#pragma once

#include "game/offers/flash/FlashPackSale.h"

class FlashSale : public BasePopup<FlashSale, FlashPackSale> {
public:
    static void CheckSpawn();
    void OnClickBuyNow();

private:
    void OnRefused() override;
    void AfterRefusal() override;
    static void OnBuyIAP(const std::string& packName);

    static const class PurchaseHandler purchaseHandler;
    DESCRIBE(FlashSale, FlashPackSale, OnClickBuyNow)
};
