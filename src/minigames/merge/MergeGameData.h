// The record of a run of a merge game: the board, the pool of waiting pieces, and the highest level reached of each kind.
#pragma once

#include "game/save/RecordList.h"
#include "minigames/kit/SaleTier.h"
#include "runtime/base/EnumNames.h"

namespace Merge {
// The levels of the Main chain are the milestones. A Block opens when two pieces merge beside it. All other kinds are rewards.
enum class EntityEnum { Main, Energy, Gem, Box, Chest, Decor, Block, Card, Tool };

enum class EntityState { None, Hide };  // Hide: covered until another piece merges with it

// One piece. The objects on the board belong to the record, so changing a piece changes the record.
struct EntityInfo {
    int typeId = 0;
    std::string id;  // unique; empty for an empty cell
    int stateId = 0;
    int level = 0;
    RecordList<EntityInfo> storage;  // pieces to release when there is room
    std::string spawn;               // "0_3": type and level of what a block turns into

    static std::shared_ptr<EntityInfo> New(EntityEnum type, int level, EntityState state = EntityState::None);
    explicit operator bool() const { return !id.empty(); }
    EntityEnum Type() const { return EntityEnum(typeId); }
    bool IsCovered() const { return stateId == int(EntityState::Hide); }
    bool IsBlock() const { return Type() == EntityEnum::Block; }
    bool IsLike(const EntityInfo& other) const { return typeId == other.typeId && level == other.level; }
    FIELDS(EntityInfo, typeId, id, stateId, level, storage, spawn)
};

// The highest level reached of one kind.
struct EntityLevel {
    int typeId = 0;
    int level = 1;
    FIELDS(EntityLevel, typeId, level)
};

struct MergeGameData : SaleRecord {
    static constexpr int size = 6, cells = size * size;
    static constexpr std::size_t fullPool = 500;  // with more pieces than this, quests add none

    std::vector<EntityLevel> highestMergeLevel;
    RecordList<EntityInfo> itemsInPool;   // the last one comes next
    RecordList<EntityInfo> itemsInBoard;  // cell (x, y) at x * 6 + y; an empty cell holds an object without id
    std::string saleType;                 // "Ads" or "IAP"; empty: not chosen yet
    int adsWatch = 0;

    int Milestone() const { return HighestLevel(EntityEnum::Main); }
    int HighestLevel(EntityEnum type) const;
    void Check() const;
};

// The two file formats. Only the first one contains the sale for videos.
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
