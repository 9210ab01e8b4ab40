// Flash offer of gems for money, from a certain level on. If it may not be shown now, or the player declines, the gem shop opens.
#pragma once

#include "game/offers/flash/FlashPackSale.h"

class FlashSaleGem : public BasePopup<FlashSaleGem, FlashPackSale> {
public:
    static void CheckSpawn();

private:
    void AfterRefusal() override;

    DESCRIBE(FlashSaleGem, FlashPackSale)
};
