// The player's run of a merge game: the board, the pieces that wait to be set, and the highest piece of each kind.
#pragma once

#include "game/save/RecordList.h"
#include "minigames/kit/SaleTier.h"
#include "runtime/base/EnumNames.h"

namespace Merge {
// Main is the chain whose levels are the milestones; a Block opens when something merges beside it; all others are rewards.
enum class EntityEnum { Main, Energy, Gem, Box, Chest, Decor, Block, Card, Tool };

enum class EntityState { None, Hide };  // seen, or covered until something merges with it

// One piece. The board's pieces are the record's own, so a change of one is a change of the record.
struct EntityInfo {
    int typeId = 0;
    std::string id;  // of its own; empty: no piece, as cells without one are written
    int stateId = 0;
    int level = 0;
    RecordList<EntityInfo> storage;  // pieces that it brings, until there is room for them
    std::string spawn;               // "0_3": what a block turns into

    static std::shared_ptr<EntityInfo> New(EntityEnum type, int level, EntityState state = EntityState::None);
    explicit operator bool() const { return !id.empty(); }
    EntityEnum Type() const { return EntityEnum(typeId); }
    bool IsCovered() const { return stateId == int(EntityState::Hide); }
    bool IsBlock() const { return Type() == EntityEnum::Block; }
    bool IsLike(const EntityInfo& other) const { return typeId == other.typeId && level == other.level; }
    FIELDS(EntityInfo, typeId, id, stateId, level, storage, spawn)
};

struct EntityLevel {
    int typeId = 0;
    int level = 1;
    FIELDS(EntityLevel, typeId, level)
};

struct MergeGameData : SaleRecord {
    static constexpr int size = 6, cells = size * size;
    static constexpr std::size_t fullPool = 500;  // more than that, and quests add nothing

    std::vector<EntityLevel> highestMergeLevel;
    RecordList<EntityInfo> itemsInPool;   // the last one is set next
    RecordList<EntityInfo> itemsInBoard;  // cell (x, y) at x * 6 + y; never without an object
    std::string saleType;                 // "Ads", "IAP", or not chosen yet
    int adsWatch = 0;

    int Milestone() const { return HighestLevel(EntityEnum::Main); }
    int HighestLevel(EntityEnum type) const;
    void Check() const;
};

// Two forms of the file, one of which knows no videos.
struct VideoGameData : MergeGameData {
    FIELDS(VideoGameData, startTime, endTime, highestMergeLevel, itemsInPool, itemsInBoard, saleTier, respawnTimestamp, iapBought, saleType,
           adsWatch, claimedRewards, tutorialsCompleted, currentTutorial, isComplete, claimAllReward, logValues, hasShowEndUI)
};
struct PlainGameData : MergeGameData {
    FIELDS(PlainGameData, startTime, endTime, highestMergeLevel, itemsInPool, itemsInBoard, saleTier, respawnTimestamp, iapBought,
           claimedRewards, tutorialsCompleted, currentTutorial, isComplete, claimAllReward, hasShowEndUI, logValues)
    using MergeGameData::saleType, MergeGameData::adsWatch;
};
}
ENUM_NAMES(Merge::EntityEnum, Main, Energy, Gem, Box, Chest, Decor, Block, Card, Tool)
