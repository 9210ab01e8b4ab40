// Sales for players who have never bought anything. Each day's sale is one row better.
#pragma once

#include "runtime/base/Json.h"

struct SaleConversionData {
    static constexpr int lastStep = 11;
    struct ToolPack {
        int index = 0;
        int multiplier = 0;  // the content's value divided by the price
        int reward = 0;      // the content's value in gems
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
