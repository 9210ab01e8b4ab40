// The tiers of a minigame's sale, and the player's progress in them.
#pragma once

#include "minigames/kit/MinigameRecord.h"
#include "minigames/kit/ReadCatalogue.h"
#include "minigames/kit/RewardAny.h"

// One bundle of a tier.
struct RewardCollection {
    std::vector<RewardAny> items;
    FIELDS(RewardCollection, items)
};

struct SaleTier {
    static constexpr int bundles = 3;

    int index = 0;
    std::string packName;
    std::vector<RewardCollection> rewards;  // the paid bundle and the two free ones
    int cooldown = 0;                       // minutes before the tier opens
    FIELDS(SaleTier, index, packName, rewards, cooldown)

    // Throws if a tier is invalid.
    static void Check(const std::vector<SaleTier>& tiers);
};

struct SaleRecord : MinigameRecord {
    int saleTier = 0;
    bool iapBought = false;
    std::vector<int> claimedRewards;  // indices of the current tier's bundles
    bool claimAllReward = false;      // the end has paid out the leftovers
};

inline void SaleTier::Check(const std::vector<SaleTier>& tiers) {
    for (std::size_t i = 0; i < tiers.size(); ++i) {
        const std::string tier = "sale tier " + std::to_string(i);
        Require(tiers[i].index == int(i) && tiers[i].cooldown >= 0, tier, "has the wrong index or cooldown");
        Require(tiers[i].rewards.size() == std::size_t(bundles), tier, "needs three bundles");
        for (const RewardCollection& bundle : tiers[i].rewards)
            Require(!bundle.items.empty() &&
                        std::ranges::all_of(bundle.items, [](const auto& item) { return !item.id.empty() && item.count > 0; }),
                    tier, "has an empty bundle, or a reward without id or count");
    }
}
