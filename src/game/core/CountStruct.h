// Like `CountObject`, but in JSON the amount is a number. Used in the catalogues of minigames.
#pragma once

#include "game/core/CountObject.h"

struct CountStruct {
    std::string id;
    int count = 0;

    void AfterRead() { count = std::clamp(count, 0, CountObject::largest); }
    operator CountObject() const { return {id, count}; }

    bool operator==(const CountStruct&) const = default;
    FIELDS(CountStruct, id, count)
};
