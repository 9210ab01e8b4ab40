// A reward in a minigame: an item of the main game, or one of the minigame's own, such as a hammer.
#pragma once

#include "game/core/CountObject.h"

struct RewardAny {
    std::string id;
    int count = 0;
    bool isMainGame = false;

    void AfterRead() { count = std::clamp(count, 0, CountObject::largest); }
    operator CountObject() const { return {id, count}; }

    bool operator==(const RewardAny&) const = default;
    FIELDS(RewardAny, id, count, isMainGame)
};
