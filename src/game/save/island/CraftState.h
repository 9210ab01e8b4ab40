// One item that a building is making, has made, or will make after the others.
#pragma once

#include "runtime/base/Json.h"

struct CraftState {
    std::string id;
    // When it is finished, less its full duration. Not the moment of the tap: a shortened or waiting craft has moved.
    std::int64_t timeStampCreate = 0;

    CraftState() = default;
    explicit CraftState(std::string_view id);  // begins now
    FIELDS(CraftState, id, timeStampCreate)
};
