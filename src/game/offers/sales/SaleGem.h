// Sale of gems, with a pack for the player's class. It only starts with CheckActivate, which the game does not call yet.
#pragma once

#include "game/offers/sales/SingleOfferSale.h"

class SaleGem : public SingleOfferSale {
public:
    SaleGem();
    // Returns false if the sale is already running, or there is no pack.
    bool CheckActivate();
    void SpawnByCheat(const std::string&, const OnNewSpawn&) override {}

private:
    void Restore() override { ClearIfExpired(); }

    DESCRIBE(SaleGem, SingleOfferSale)
};
