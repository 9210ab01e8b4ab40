// What a minigame sells in tiers, and what the player's record remembers of it.
#pragma once

#include "minigames/kit/MinigameRecord.h"
#include "minigames/kit/RewardAny.h"
#include "runtime/base/Error.h"

struct RewardCollection {
    std::vector<RewardAny> items;
    FIELDS(RewardCollection, items)
};

struct SaleTier {
    static constexpr int bundles = 3;

    int index = 0;
    std::string packName;
    std::vector<RewardCollection> rewards;  // what is paid, and the two free ones
    int cooldown = 0;                       // minutes before it comes
    FIELDS(SaleTier, index, packName, rewards, cooldown)

    // Throws for tiers that nobody could buy or claim.
    static void Check(const std::vector<SaleTier>& tiers);
};

struct SaleRecord : MinigameRecord {
    int saleTier = 0;
    bool iapBought = false;
    std::vector<int> claimedRewards;  // of the tier's bundles
    bool claimAllReward = false;      // what was left at the end is the player's
};

inline void SaleTier::Check(const std::vector<SaleTier>& tiers) {
    const auto require = [](bool holds, std::size_t tier, std::string_view what) {
        if (!holds) throw WrongValueError("sale tier " + std::to_string(tier) + " " + std::string(what));
    };
    for (std::size_t i = 0; i < tiers.size(); ++i) {
        require(tiers[i].index == int(i) && tiers[i].cooldown >= 0, i, "has the wrong index or cooldown");
        require(tiers[i].rewards.size() == std::size_t(bundles), i, "needs three bundles");
        for (const RewardCollection& bundle : tiers[i].rewards)
            require(!bundle.items.empty() &&
                        std::ranges::all_of(bundle.items, [](const auto& item) { return !item.id.empty() && item.count > 0; }),
                    i, "has an empty bundle");
    }
}
