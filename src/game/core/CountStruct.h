// So many of one thing, as the catalogues of events write it: with the amount as a number. What the player gets of it is
// a `CountObject`.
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
