// The catalogues of Smash: the eggs of each milestone, their contents, and the sale.
#pragma once

#include "minigames/kit/HammerPrices.h"
#include "minigames/kit/RewardAny.h"

using ConfigSmashEvent = HammerPrices;  // the same prices for all editions

struct SmashPrize {
    std::string id;
    int count = 0;
    int rate = 0;  // chance in percent that the egg is empty instead
    void AfterRead() { count = std::clamp(count, 0, CountObject::largest); }
    FIELDS(SmashPrize, id, count, rate)
};

// The contents of the egg that is broken as number `turn`. Only the first reward is used.
struct SmashTurn {
    int turn = 0;
    std::vector<SmashPrize> rewards;
    FIELDS(SmashTurn, turn, rewards)
};

struct SmashMilestone {
    int level = 0;
    std::vector<SmashTurn> turns;
    std::vector<RewardAny> milestonesRewards;
    FIELDS(SmashMilestone, level, turns, milestonesRewards)
};

struct ConfigSaleSmashTier {
    int index = 0;
    std::string packName;
    std::vector<RewardAny> rewards;
    int cooldown = 0;  // minutes until the sale reopens
    FIELDS(ConfigSaleSmashTier, index, packName, rewards, cooldown)
};

struct ConfigSmashRewards {
    std::vector<SmashMilestone> milestones;
    std::vector<ConfigSaleSmashTier> saleTiers;
    FIELDS(ConfigSmashRewards, milestones, saleTiers)
};

// The eggs of a milestone, and their places.
struct EntityPotisionConfig {
    int level = 0;
    std::vector<int> states;  // how many eggs of each level, the hardest first
    std::vector<Vector2Int> positions;

    int EggCount() const {
        int count = 0;
        for (const int eggs : states) count += eggs;
        return count;
    }
    FIELDS(EntityPotisionConfig, level, states, positions)
};

struct ConfigSmashEntityByMiilestones {
    std::vector<EntityPotisionConfig> potisionConfigs;
    FIELDS(ConfigSmashEntityByMiilestones, potisionConfigs)
};

// --- Checks of packaged and remote catalogues; they throw for invalid ones ---

namespace SmashRules {
// The theme of an edition, such as eggs and hammers.
struct Theme {
    int milestones;
    std::string_view tool, hiddenItem;
    std::string_view video;    // ad placement that pays for tools
    std::string_view picture;  // sprite key of an egg, before "<look>_<state>]"
    int pictureCount;          // number of different eggs
    bool hasStone;             // a layer of stone shows how hard an egg is
};
inline constexpr Theme eggs{40, "hammer", "bunny", "smash_hammer", "SmashEggEntity.png[e", 6, true};
inline constexpr Theme shells{20, "trident", "pearl", "pearl_trident", "PearlEntity.png[p", 5, false};

constexpr int gridSize = 5;
constexpr int hardest = 3;
constexpr std::size_t saleTiers = 5;  // four packs, and one that contains all of them
constexpr std::size_t mostRewards = 4;

inline void Require(bool holds, int level, std::string_view what) {
    if (!holds) throw WrongValueError("milestone " + std::to_string(level) + ": " + std::string(what));
}

inline void Check(const ConfigSmashEntityByMiilestones& layouts, const Theme& theme) {
    for (int level = 0; level < theme.milestones; ++level) {
        const auto layout = std::ranges::find(layouts.potisionConfigs, level, &EntityPotisionConfig::level);
        Require(layout != layouts.potisionConfigs.end(), level, "its eggs are missing");
        Require(std::ranges::all_of(layout->states, [](int eggs) { return eggs >= 0; }) && layout->EggCount() > 0 &&
                    layout->states.size() <= std::size_t(hardest),
                level, "states needs one to three numbers of eggs");
        Require(std::size_t(layout->EggCount()) <= layout->positions.size(), level, "it has more eggs than positions");
        std::set<Vector2Int> places;
        for (const Vector2Int place : layout->positions)
            Require(place.x >= 0 && place.y >= 0 && place.x < gridSize && place.y < gridSize && places.insert(place).second, level,
                    "a position is outside the grid or listed twice");
    }
}

inline void Check(const ConfigSmashRewards& rewards, const Theme& theme) {
    for (int level = 0; level < theme.milestones; ++level) {
        const auto milestone = std::ranges::find(rewards.milestones, level, &SmashMilestone::level);
        Require(milestone != rewards.milestones.end(), level, "its rewards are missing");
        Require(!milestone->milestonesRewards.empty() && milestone->milestonesRewards.size() <= mostRewards, level,
                "it needs one to four rewards");
        Require(std::ranges::any_of(milestone->turns,
                                    [&](const SmashTurn& turn) {
                                        return turn.turn > 0 && !turn.rewards.empty() && turn.rewards[0].id == theme.hiddenItem &&
                                               turn.rewards[0].rate < 1;
                                    }),
                level, "no turn gives \"" + std::string(theme.hiddenItem) + "\" with rate 0, which opens the next one");
    }
    if (rewards.saleTiers.size() != saleTiers) throw WrongValueError("expected five sale tiers");
    for (std::size_t i = 0; i < saleTiers; ++i)
        if (rewards.saleTiers[i].index != int(i) || rewards.saleTiers[i].rewards.empty() ||
            rewards.saleTiers[i].rewards.size() > mostRewards || rewards.saleTiers[i].packName.empty())
            throw WrongValueError("sale tier " + std::to_string(i) + " needs its index, a packName and one to four rewards");
}
}
