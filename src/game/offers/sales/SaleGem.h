// Gems, as many as suit the player's class. It has no occasion of its own: it begins when it is told to.
#pragma once

#include "game/offers/sales/SingleOfferSale.h"

class SaleGem : public SingleOfferSale {
public:
    SaleGem();
    // False when it runs already.
    bool CheckActivate();
    void SpawnByCheat(const std::string&, const OnNewSpawn&) override {}

private:
    void Restore() override { ForgetIfRunOut(); }

    DESCRIBE(SaleGem, SingleOfferSale)
};
