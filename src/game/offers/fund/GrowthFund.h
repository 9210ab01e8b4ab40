// A pack that pays energy as the player grows: once it is bought, each level of its list can be claimed.
#pragma once

#include "game/catalog/offers/GrowthPackData.h"

struct GrowthFund {
    int index = 0;  // funds are offered one after the other
    std::string packName;
    std::vector<GrowthPackData> rewards;

    bool IsBought() const;
    bool IsExhausted() const;
    bool HasRewardInReach() const;  // by level, and not claimed
    // Marks it; false when it is unbought, above the player's level or claimed already.
    bool Claim(const GrowthPackData& reward) const;

    int TotalEnergy() const;
    int ValuePercent() const;  // against energy at its usual price
    std::string NumberText() const { return std::string(std::size_t(index) + 1, 'I'); }
};
