// What hammers cost: the same record for every game that is played with them.
#pragma once

#include "runtime/base/Describe.h"
#include "runtime/base/Error.h"

struct HammerPrices {
    int energyPerHammer = 0;
    int gemPerHammer = 0;
    int hammerOnGemBuy = 0;
    int hammerOnAdsBuy = 0;
    // Whoever reads the text from outside then takes the packaged one.
    void AfterRead() const {
        if (energyPerHammer < 1 || gemPerHammer < 1) throw WrongValueError("hammers need a price");
    }
    FIELDS(HammerPrices, energyPerHammer, gemPerHammer, hammerOnGemBuy, hammerOnAdsBuy)
};
