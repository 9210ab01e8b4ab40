// Energy for money, when it has run out. Where it may not come, the energy tab opens.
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

    static const class PackSettlement settlement;
    DESCRIBE(FlashSale, FlashPackSale, OnClickBuyNow)
};
