// An item in a building's production queue: waiting, in production or finished.
#pragma once

#include "runtime/base/Json.h"

struct CraftState {
    std::string id;
    // The finish time minus the full duration. It differs from the time of the order if the item had to wait or production was shortened.
    std::int64_t timeStampCreate = 0;

    CraftState() = default;
    explicit CraftState(std::string_view id);  // starts now
    FIELDS(CraftState, id, timeStampCreate)
};
