// The catalogue of the egg mine: the levels with their targets and rewards, what each egg is worth, and the sale.
#pragma once

#include "minigames/eggminer/Egg.h"
#include "minigames/kit/SaleTier.h"

struct ConfigEggMinerEvent {
    int energyPerHook = 50;
    int gemPerHook = 0;
    int hookOnGemBuy = 0;
    int hookOnAdsBuy = 0;
    // Throws for invalid prices, so that the packaged text is used instead.
    void AfterRead() const {
        if (energyPerHook < 1 || gemPerHook < 1) throw WrongValueError("energyPerHook and gemPerHook must be at least 1");
    }
    FIELDS(ConfigEggMinerEvent, energyPerHook, gemPerHook, hookOnGemBuy, hookOnAdsBuy)
};

namespace EggsMiner {
constexpr int levels = 20;
constexpr std::string_view hookId = "extraHook", pointId = "point";

// One level.
struct EggMinerConfig {
    int level = 0;
    int pointTarget = 0;
    std::vector<RewardAny> rewards;
    FIELDS(EggMinerConfig, level, pointTarget, rewards)
};

struct EggInfo {
    int point = 0;
    int weight = 0;  // seconds until the claw is back with it
    FIELDS(EggInfo, point, weight)
};

// Worth a random number of points, from `minPoint` to below `maxPoint`.
struct EggMagic {
    int minPoint = 0;
    int maxPoint = 0;
    int weight = 0;
    FIELDS(EggMagic, minPoint, maxPoint, weight)
};

// One of these rewards, all with the same probability. The id "point" stands for points.
struct RandomReward {
    std::vector<RewardAny> rewards;
    FIELDS(RandomReward, rewards)
};

struct ConfigEggsMinerReward {
    std::vector<EggMinerConfig> eggMinerConfigs;
    RewardAny finalReward;  // not used; see `MinerRow::finalDecoration`
    EggInfo egg_golden_small, egg_golden_medium, egg_golden_big, egg_stone_small, egg_stone_medium, egg_stone_big, egg_diamond, rabbit;
    EggMagic egg_magic;
    RandomReward egg_mystery;
    std::vector<SaleTier> saleTiers;

    const EggMinerConfig& GetMilestoneConfig(int level) const {
        return *std::ranges::find(eggMinerConfigs, std::clamp(level, 1, levels), &EggMinerConfig::level);
    }
    // Returns null for a kind without a fixed number of points.
    const EggInfo* InfoOf(TypeEgg type) const;
    FIELDS(ConfigEggsMinerReward, eggMinerConfigs, finalReward, egg_golden_small, egg_golden_medium, egg_golden_big, egg_stone_small,
           egg_stone_medium, egg_stone_big, egg_diamond, rabbit, egg_magic, egg_mystery, saleTiers)
};

inline const EggInfo* ConfigEggsMinerReward::InfoOf(TypeEgg type) const {
    switch (type) {
        case TypeEgg::Egg_golden_small: return &egg_golden_small;
        case TypeEgg::Egg_golden_medium: return &egg_golden_medium;
        case TypeEgg::Egg_golden_big: return &egg_golden_big;
        case TypeEgg::Egg_stone_small: return &egg_stone_small;
        case TypeEgg::Egg_stone_medium: return &egg_stone_medium;
        case TypeEgg::Egg_stone_big: return &egg_stone_big;
        case TypeEgg::Egg_diamond: return &egg_diamond;
        case TypeEgg::rabbit: return &rabbit;
        default: return nullptr;
    }
}

// --- Checks of packaged and remote catalogues; they throw for invalid ones ---

inline void Check(const ConfigEggsMinerReward& config) {
    constexpr std::size_t mostRewards = 3;
    const auto isReward = [](const RewardAny& reward) { return !reward.id.empty() && reward.count > 0; };
    for (int level = 1; level <= levels; ++level) {
        const std::string name = "level " + std::to_string(level);
        const auto row = std::ranges::find(config.eggMinerConfigs, level, &EggMinerConfig::level);
        Require(row != config.eggMinerConfigs.end() && row->pointTarget > 0, name + " needs a pointTarget above 0");
        Require(!row->rewards.empty() && row->rewards.size() <= mostRewards && std::ranges::all_of(row->rewards, isReward),
                name + " needs one to three rewards");
    }
    EnumNames<TypeEgg>::Each([&](std::string_view name, TypeEgg type) {
        const EggInfo* info = config.InfoOf(type);
        Require(!info || (info->point > 0 && info->weight > 0), std::string(name) + " needs point and weight above 0");
    });
    Require(config.egg_magic.minPoint > 0 && config.egg_magic.minPoint <= config.egg_magic.maxPoint && config.egg_magic.weight > 0,
            "egg_magic needs a weight and a range of points, all above 0");
    Require(!config.egg_mystery.rewards.empty() && std::ranges::all_of(config.egg_mystery.rewards, isReward), "egg_mystery needs rewards");
    SaleTier::Check(config.saleTiers);
}
}
