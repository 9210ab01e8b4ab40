// Saved state of the objects on an island.
#pragma once

#include "game/core/CountObject.h"
#include "game/save/RecordList.h"

// A bridge into the next zone.
struct BridgeState {
    std::string id;
    bool isUnlocked = false;
    std::vector<int> upgradeCompleted;
    FIELDS(BridgeState, id, isUnlocked, upgradeCompleted)
};

struct BuildingState {
    std::string id;
    Vector2Int position;
    int level = -1;  // -1: not on the island, 0: placed but not built
    std::vector<int> upgradeCompleted;
    std::int64_t timeStampCollect = 0;

    BuildingState() = default;
    explicit BuildingState(std::string_view id, Vector2Int position = {}) : id(id), position(position) {}
    bool ExistedOnMap() const { return level != -1; }
    FIELDS(BuildingState, id, position, level, upgradeCompleted, timeStampCollect)
};

struct ResourceState {
    std::string id;
    Vector2Int position;
    std::int64_t timeStampHarvest = 0;
    std::int64_t timeStampInit = 0;
    std::vector<int> upgradeCompleted;

    ResourceState() = default;
    explicit ResourceState(Vector2Int position) : position(position) {}
    FIELDS(ResourceState, id, position, timeStampHarvest, timeStampInit, upgradeCompleted)
};

// When something was last placed. Saved like an amount: as text with the name "count".
struct PlacedStamp {
    std::string id;
    std::int64_t count = 0;
    FIELDS(PlacedStamp, id, count)
};
void WriteJson(std::string& out, const PlacedStamp& stamp);

struct AnimalState {
    std::string id;
    int index = 0;  // among the animals of its kind
    Vector2Int position;
    std::int64_t timeStampFeed = 0;

    AnimalState() = default;
    AnimalState(std::string_view id, Vector2Int position) : id(id), position(position) {}
    bool IsHungry() const { return timeStampFeed < 1; }
    FIELDS(AnimalState, id, index, position, timeStampFeed)
};

struct FarmState {
    int index = 0;
    std::string plantId;
    Vector2Int position;
    std::int64_t timeStampPlant = 0;

    bool IsPlanting() const { return !plantId.empty(); }
    FIELDS(FarmState, index, plantId, position, timeStampPlant)
};

struct LootState {
    std::string id;
    RecordList<CountObject> items;
    Vector2Int position;
    FIELDS(LootState, id, items, position)
};

struct CloudState {
    std::string id;
    Vector2Int position;
    bool active = false;

    CloudState() = default;
    CloudState(std::string_view id, Vector2Int position, bool active) : id(id), position(position), active(active) {}
    FIELDS(CloudState, id, position, active)
};

struct DecorationState {
    std::string id;
    Vector2Int position;
    std::int64_t timeStampCollect = 0;
    int rewardCollected = 0;
    bool isFlip = false;

    DecorationState() = default;
    DecorationState(std::string_view id, Vector2Int position) : id(id), position(position) {}
    FIELDS(DecorationState, id, position, timeStampCollect, rewardCollected, isFlip)
};

// The island's wheel of fortune.
struct WheelState {
    std::int64_t resetTimeStamp = 0;
    int progress = 0;
    bool freeSpinToday = true;
    int adsSpinToday = 0;
    FIELDS(WheelState, resetTimeStamp, progress, freeSpinToday, adsSpinToday)
};
