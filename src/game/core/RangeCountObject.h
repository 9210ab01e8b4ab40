// A reward with a random amount, which is drawn when the reward is given.
#pragma once

#include "game/core/CountObject.h"
#include "runtime/base/Random.h"

struct RangeCountObject {
    std::string id;
    int minCount = 0;
    int maxCount = 0;

    RangeCountObject() = default;
    RangeCountObject(std::string_view id, int minCount, int maxCount) : id(id), minCount(minCount), maxCount(maxCount) {}
    // Both limits are included.
    CountObject GetCountObject() const { return {id, int(Random::Below(minCount, std::int64_t(maxCount) + 1))}; }

    bool operator==(const RangeCountObject&) const = default;
    FIELDS(RangeCountObject, id, minCount, maxCount)
};
