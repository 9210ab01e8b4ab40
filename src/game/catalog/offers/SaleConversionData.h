// The ladder of the sale for players who have never bought: each day's sale is one row better.
#pragma once

#include "runtime/base/Json.h"

struct SaleConversionData {
    static constexpr int lastStep = 11;
    struct ToolPack {
        int index = 0;
        int multiplier = 0;  // so many times its price is what it is worth
        int reward = 0;      // its worth, in gems
        FIELDS(ToolPack, index, multiplier, reward)
    };
    struct EnergyPack {
        int index = 0;
        int multiplier = 0;
        int energy = 0;
        int gem = 0;
        FIELDS(EnergyPack, index, multiplier, energy, gem)
    };

    std::vector<ToolPack> toolPacks;
    std::vector<EnergyPack> energyPacks;
    FIELDS(SaleConversionData, toolPacks, energyPacks)
};
