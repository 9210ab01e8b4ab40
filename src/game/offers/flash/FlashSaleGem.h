// Gems for money, when they run short, from a level on. Where it may not come or is refused, the gem shop opens.
#pragma once

#include "game/offers/flash/FlashPackSale.h"

class FlashSaleGem : public BasePopup<FlashSaleGem, FlashPackSale> {
public:
    static void CheckSpawn();

private:
    void AfterRefusal() override;

    DESCRIBE(FlashSaleGem, FlashPackSale)
};
