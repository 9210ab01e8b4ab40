// The catalogues of a merge game: all pieces with their rewards, the milestones of the main chain, and the sale.
#pragma once

#include "game/core/CountStruct.h"
#include "minigames/kit/RewardAny.h"
#include "minigames/merge/MergeGameData.h"
#include "runtime/base/Text.h"

namespace Merge {
// A number of equal pieces, such as gems of level 2 ("Gem_2").
struct MergeableReward {
    EntityEnum type{};
    int level = 0;
    int count = 0;
    // Returns nothing if the id does not name a piece.
    static std::optional<MergeableReward> From(const CountStruct& piece);
};

struct EntityConfig {
    int typeId = 0;
    int level = 0;
    std::vector<CountStruct> bonusMerge;  // additional pieces from a merge to this level
    std::vector<CountStruct> rewards;     // given when the player takes the piece; empty: it cannot be taken
    FIELDS(EntityConfig, typeId, level, bonusMerge, rewards)
};
struct ConfigMergeEntity {
    std::vector<EntityConfig> entities;
    FIELDS(ConfigMergeEntity, entities)
};

struct MilestoneConfig {
    int level = 0;
    std::vector<CountStruct> rewards;  // pieces
    FIELDS(MilestoneConfig, level, rewards)
};
struct SaleAdsConfig {
    std::string adsName;
    std::vector<int> adsCount;  // videos needed for each tier; the last number repeats
    std::vector<SaleTier> saleTiers;
    FIELDS(SaleAdsConfig, adsName, adsCount, saleTiers)
};
struct ConfigMergeRewards {
    std::vector<MilestoneConfig> milestones;
    CountStruct finalReward;
    std::vector<SaleTier> saleTiers;
    SaleAdsConfig saleAdsConfig;
    FIELDS(ConfigMergeRewards, milestones, finalReward, saleTiers, saleAdsConfig)
};

// The board at the start of every run.
struct EntityData {
    std::string cell;  // for readers of the text only
    EntityInfo info;
    FIELDS(EntityData, cell, info)
};
struct StartBoard {
    std::vector<EntityData> Items;
    FIELDS(StartBoard, Items)
};

// The pieces from a completed quest whose experience is between `minExp` and `maxExp`.
struct QuestMergeRate {
    int minExp = 0;
    int maxExp = 0;
    int mergeItemLevel = 1;
    float rateByExp = 0;  // pieces per point of experience, rounded down, but at least one for each quest
    FIELDS(QuestMergeRate, minExp, maxExp, mergeItemLevel, rateByExp)
};
struct ConfigMergeEvent {
    std::vector<QuestMergeRate> questMergeRates;
    int duration = 0;  // seconds
    FIELDS(ConfigMergeEvent, questMergeRates, duration)
};

// All pieces by kind and level.
class PieceCatalogue {
public:
    PieceCatalogue() = default;
    explicit PieceCatalogue(const ConfigMergeEntity& config);
    // Returns null for a level beyond the end of the chain.
    const EntityConfig* GetEntityConfig(EntityEnum type, int level) const;
    int LastLevel(EntityEnum type) const;

private:
    std::map<EntityEnum, std::vector<EntityConfig>> byType;
};

inline std::optional<MergeableReward> MergeableReward::From(const CountStruct& piece) {
    const std::vector<std::string> parts = Split(piece.id, '_');
    if (parts.size() != 2) return {};
    std::optional<EntityEnum> type;
    EnumNames<EntityEnum>::Each([&](std::string_view name, EntityEnum candidate) {
        if (name == parts[0]) type = candidate;
    });
    const auto level = ParseInt(parts[1]);
    if (!type || !level || *level < 1) return {};
    return MergeableReward{*type, int(*level), piece.count};
}

inline PieceCatalogue::PieceCatalogue(const ConfigMergeEntity& config) {
    for (const EntityConfig& entity : config.entities) byType[EntityEnum(entity.typeId)].push_back(entity);
    for (auto& [type, chain] : byType) std::ranges::sort(chain, {}, &EntityConfig::level);
}

inline const EntityConfig* PieceCatalogue::GetEntityConfig(EntityEnum type, int level) const {
    const auto chain = byType.find(type);
    return chain == byType.end() || level < 1 || std::size_t(level) > chain->second.size() ? nullptr
                                                                                           : &chain->second[std::size_t(level) - 1];
}

inline int PieceCatalogue::LastLevel(EntityEnum type) const {
    const auto chain = byType.find(type);
    return chain == byType.end() ? 0 : int(chain->second.size());
}

// --- Checks of packaged and remote catalogues; they throw for invalid ones ---

inline void CheckPieces(const std::vector<CountStruct>& pieces, const std::string& where) {
    for (const CountStruct& piece : pieces)
        Require(MergeableReward::From(piece) && piece.count > 0, where + ": \"" + piece.id + "\" is not a piece such as Gem_2");
}

inline void CheckTiers(const std::vector<SaleTier>& tiers) {
    SaleTier::Check(tiers);
    for (const SaleTier& tier : tiers)
        for (const RewardCollection& bundle : tier.rewards)
            for (const RewardAny& item : bundle.items)
                Require(item.isMainGame || MergeableReward::From({item.id, item.count}),
                        tier.packName + ": \"" + item.id + "\" is not a piece");
}

inline void Check(const ConfigMergeEntity& config) {
    std::map<int, std::set<int>> levels;
    for (const EntityConfig& entity : config.entities) {
        const std::string name = "piece " + std::to_string(entity.typeId) + "_" + std::to_string(entity.level);
        Require(entity.typeId >= 0 && entity.typeId <= int(EntityEnum::Tool), name + " has an unknown typeId");
        Require(levels[entity.typeId].insert(entity.level).second, name + " is listed twice");
        CheckPieces(entity.bonusMerge, name);
    }
    Require(levels.contains(int(EntityEnum::Main)), "the main chain is missing");
    for (const auto& [type, chain] : levels)
        Require(*chain.begin() == 1 && *chain.rbegin() == int(chain.size()), "chain " + std::to_string(type) + " lacks a level");
}

inline void Check(const ConfigMergeRewards& config, const PieceCatalogue& pieces) {
    const int last = pieces.LastLevel(EntityEnum::Main);
    Require(int(config.milestones.size()) == last - 1, "every level from the second on needs a milestone");
    for (std::size_t i = 0; i < config.milestones.size(); ++i) {
        const MilestoneConfig& milestone = config.milestones[i];
        Require(milestone.level == int(i) + 2 && !milestone.rewards.empty(), "milestone " + std::to_string(i + 2) + " is missing or empty");
        CheckPieces(milestone.rewards, "milestone " + std::to_string(milestone.level));
    }
    Require(!config.finalReward.id.empty() && config.finalReward.count > 0, "there is no final reward");
    CheckTiers(config.saleTiers);
    CheckTiers(config.saleAdsConfig.saleTiers);
    Require(config.saleAdsConfig.saleTiers.empty() ||
                (!config.saleAdsConfig.adsCount.empty() && std::ranges::min(config.saleAdsConfig.adsCount) > 0),
            "saleAdsConfig needs adsCount, with numbers above 0");
}

inline void Check(const ConfigMergeEvent& config, const PieceCatalogue& pieces) {
    for (const QuestMergeRate& rate : config.questMergeRates)
        Require(rate.minExp <= rate.maxExp && rate.rateByExp >= 0 && pieces.GetEntityConfig(EntityEnum::Main, rate.mergeItemLevel),
                "the rate for quests from " + std::to_string(rate.minExp) + " experience on is invalid");
}

inline void Check(const StartBoard& board) {
    Require(int(board.Items.size()) == MergeGameData::cells, "the board needs " + std::to_string(MergeGameData::cells) + " cells");
    for (const EntityData& cell : board.Items)
        if (cell.info && cell.info.IsBlock()) {
            const std::vector<std::string> parts = Split(cell.info.spawn, '_');
            Require(parts.size() == 2 && ParseInt(parts[0]) && ParseInt(parts[1]),
                    "the block at " + cell.cell + " needs a piece in spawn, such as 0_3");
        }
}
}
