#include "minigames/merge/MergeConfig.h"

#include "runtime/base/EnumNames.h"
#include "runtime/base/Error.h"
#include "runtime/base/Text.h"

namespace Merge {
namespace {
void Require(bool holds, const std::string& what) {
    if (!holds) throw WrongValueError(what);
}

void CheckPieces(const std::vector<CountObject>& pieces, const std::string& where) {
    for (const CountObject& piece : pieces)
        Require(MergeableReward::From(piece) && piece.count > 0, where + ": \"" + piece.id + "\" is no piece such as Gem_2");
}

void CheckTiers(const std::vector<SaleTier>& tiers) {
    SaleLadder::Check(tiers);
    for (const SaleTier& tier : tiers)
        for (const RewardCollection& bundle : tier.rewards)
            for (const RewardAny& item : bundle.items)
                Require(item.isMainGame || MergeableReward::From(item), tier.packName + ": \"" + item.id + "\" is no piece");
}
}
}

std::optional<MergeableReward> MergeableReward::From(const CountObject& piece) {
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

PieceCatalogue::PieceCatalogue(const ConfigMergeEntity& config) {
    for (const EntityConfig& entity : config.entities) byType[EntityEnum(entity.typeId)].push_back(entity);
    for (auto& [type, chain] : byType) std::ranges::sort(chain, {}, &EntityConfig::level);
}

const EntityConfig* PieceCatalogue::GetEntityConfig(EntityEnum type, int level) const {
    const auto chain = byType.find(type);
    return chain == byType.end() || level < 1 || std::size_t(level) > chain->second.size() ? nullptr : &chain->second[std::size_t(level) - 1];
}

int PieceCatalogue::LastLevel(EntityEnum type) const {
    const auto chain = byType.find(type);
    return chain == byType.end() ? 0 : int(chain->second.size());
}

void Check(const ConfigMergeEntity& config) {
    std::map<int, std::set<int>> levels;
    for (const EntityConfig& entity : config.entities) {
        const std::string name = "piece " + std::to_string(entity.typeId) + "_" + std::to_string(entity.level);
        Require(entity.typeId >= 0 && entity.typeId <= int(EntityEnum::Tool), name + " is of no kind");
        Require(levels[entity.typeId].insert(entity.level).second, name + " is there twice");
        CheckPieces(entity.bonusMerge, name);
    }
    Require(levels.contains(int(EntityEnum::Main)), "there is no main chain");
    for (const auto& [type, chain] : levels)
        Require(*chain.begin() == 1 && *chain.rbegin() == int(chain.size()), "the chain " + std::to_string(type) + " has a gap");
}

void Check(const ConfigMergeRewards& config, const PieceCatalogue& pieces) {
    const int last = pieces.LastLevel(EntityEnum::Main);
    Require(int(config.milestones.size()) == last - 1, "every level from the second on needs a milestone");
    for (std::size_t i = 0; i < config.milestones.size(); ++i) {
        const MilestoneConfig& milestone = config.milestones[i];
        Require(milestone.level == int(i) + 2 && !milestone.rewards.empty(), "milestone " + std::to_string(i + 2) + " is missing or empty");
        CheckPieces(milestone.rewards, "milestone " + std::to_string(milestone.level));
    }
    Require(config.finalReward && config.finalReward.count > 0, "there is no final reward");
    CheckTiers(config.saleTiers);
    CheckTiers(config.saleAdsConfig.saleTiers);
    Require(config.saleAdsConfig.saleTiers.empty() || (!config.saleAdsConfig.adsCount.empty() && std::ranges::min(config.saleAdsConfig.adsCount) > 0),
            "a sale for videos needs their number");
}

void Check(const StartBoard& board) {
    Require(int(board.Items.size()) == GameData::cells, "the board has " + std::to_string(GameData::cells) + " cells");
    for (const EntityData& cell : board.Items)
        if (cell.info && cell.info.IsBlock()) {
            const std::vector<std::string> parts = Split(cell.info.spawn, '_');
            Require(parts.size() == 2 && ParseInt(parts[0]) && ParseInt(parts[1]), "the block at " + cell.cell + " turns into nothing");
        }
}
}
