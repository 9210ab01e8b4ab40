// The prices of hammers, for all games that use them.
#pragma once

#include "runtime/base/Describe.h"
#include "runtime/base/Error.h"

struct HammerPrices {
    int energyPerHammer = 0;
    int gemPerHammer = 0;
    int hammerOnGemBuy = 0;
    int hammerOnAdsBuy = 0;
    // Throws for invalid prices, so that the packaged text is used instead.
    void AfterRead() const {
        if (energyPerHammer < 1 || gemPerHammer < 1) throw WrongValueError("energyPerHammer and gemPerHammer must be at least 1");
    }
    FIELDS(HammerPrices, energyPerHammer, gemPerHammer, hammerOnGemBuy, hammerOnAdsBuy)
};
