/*
 * Answers what a fund is worth and which of its rewards can be claimed. Nothing is stored in the
 * fund itself: purchase and claims are read from the save by pack name and reward id, so copies of
 * a fund agree.
 */
#include "game/offers/fund/GrowthFund.h"

#include "game/save/offers/DataWrapperGrowthPack.h"
#include "game/save/offers/DataWrapperIAP.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/store/IAPPackController.h"

namespace {
constexpr float usualEnergyPerMoney = 150;

bool IsClaimed(const GrowthPackData& reward) { return DataWrapperGrowthPack::HasClaimedPack(reward.id); }
bool IsInReach(const GrowthPackData& reward) { return reward.level <= DataWrapperInfo::Level() && !IsClaimed(reward); }
}

bool GrowthFund::IsBought() const { return DataWrapperIAP::HasBoughtPack(packName); }
// Also true for a fund without rewards.
bool GrowthFund::IsExhausted() const { return std::ranges::all_of(rewards, IsClaimed); }
bool GrowthFund::HasRewardInReach() const { return std::ranges::any_of(rewards, IsInReach); }

bool GrowthFund::Claim(const GrowthPackData& reward) const {
    if (!IsBought() || !IsInReach(reward)) return false;
    DataWrapperGrowthPack::ClaimPack(reward.id);
    return true;
}

int GrowthFund::TotalEnergy() const {
    int total = 0;
    for (const GrowthPackData& reward : rewards) total += reward.energy;
    return total;
}

int GrowthFund::ValuePercent() const {
    const float price = IAPPackController::GetPackPriceByName(packName);
    // Rounds up: 3000 energy at 150 per money unit is worth 20, which at a price of 10 gives 200.
    // A price of 0 gives 0 instead of a division by zero.
    return price > 0 ? int(std::ceil(float(TotalEnergy()) / usualEnergyPerMoney / price * 100)) : 0;
}
