// A pack that gives energy as the player's level rises. Once it is bought, the reward of each reached level can be claimed.
#pragma once

#include "game/catalog/offers/GrowthPackData.h"

struct GrowthFund {
    int index = 0;  // funds are offered one after the other
    std::string packName;
    std::vector<GrowthPackData> rewards;

    bool IsBought() const;
    bool IsExhausted() const;
    bool HasRewardInReach() const;  // level reached, but not claimed
    // Marks the reward as claimed. Returns false if the fund is not bought, the level not reached, or the reward already claimed.
    bool Claim(const GrowthPackData& reward) const;

    int TotalEnergy() const;
    int ValuePercent() const;  // compared with the usual price of energy
    std::string NumberText() const { return std::string(std::size_t(index) + 1, 'I'); }
};
