// What a merge game is dealt from: every piece with what it is worth, the milestones of the main chain, and what is sold. The
// rules at the end hold for what comes with the game and for what a service sends.
#pragma once

#include "minigames/kit/RewardAny.h"
#include "minigames/merge/MergeGameData.h"

namespace Merge {
// "Gem_2": two levels, and how many.
struct MergeableReward {
    EntityEnum type{};
    int level = 0;
    int count = 0;
    // Nothing for what is no piece.
    static std::optional<MergeableReward> From(const CountObject& piece);
};

struct EntityConfig {
    int typeId = 0;
    int level = 0;
    std::vector<CountObject> bonusMerge;  // pieces that come with the merge to this level
    std::vector<CountObject> rewards;     // what it gives when it is taken; empty: it cannot be taken
    FIELDS(EntityConfig, typeId, level, bonusMerge, rewards)
};
struct ConfigMergeEntity {
    std::vector<EntityConfig> entities;
    FIELDS(ConfigMergeEntity, entities)
};

struct MilestoneConfig {
    int level = 0;
    std::vector<CountObject> rewards;  // pieces
    FIELDS(MilestoneConfig, level, rewards)
};
struct SaleAdsConfig {
    std::string adsName;
    std::vector<int> adsCount;  // by tier; the last one holds for all that follow
    std::vector<SaleTier> saleTiers;
    FIELDS(SaleAdsConfig, adsName, adsCount, saleTiers)
};
struct ConfigMergeRewards {
    std::vector<MilestoneConfig> milestones;
    CountObject finalReward;
    std::vector<SaleTier> saleTiers;
    SaleAdsConfig saleAdsConfig;
    FIELDS(ConfigMergeRewards, milestones, finalReward, saleTiers, saleAdsConfig)
};

// The board with which every run begins.
struct EntityData {
    std::string cell;  // for whoever reads the text
    EntityInfo info;
    FIELDS(EntityData, cell, info)
};
struct StartBoard {
    std::vector<EntityData> Items;
    FIELDS(StartBoard, Items)
};

// What a finished quest brings whose experience lies between the two.
struct QuestMergeRate {
    int minExp = 0;
    int maxExp = 0;
    int mergeItemLevel = 1;
    float rateByExp = 0;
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
    // Null beyond the end of a chain.
    const EntityConfig* GetEntityConfig(EntityEnum type, int level) const;
    int LastLevel(EntityEnum type) const;

private:
    std::map<EntityEnum, std::vector<EntityConfig>> byType;
};

// --- What usable catalogues fulfil; these throw for any other ---
void Check(const ConfigMergeEntity& config);
void Check(const ConfigMergeRewards& config, const PieceCatalogue& pieces);
void Check(const StartBoard& board);
}
