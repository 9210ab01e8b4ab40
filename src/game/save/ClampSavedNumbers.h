// Limits the numbers read from a save file, which may contain any value, so that the game's rules can add and multiply them.
#pragma once

#include "game/core/CountObject.h"

// Clamps amounts and counters (int), times (the only 64-bit numbers) and cells; goes through records and lists member by member.
template<class T> void ClampSavedNumbers(T& value) {
    constexpr std::int64_t latestTime = 253'402'300'799;  // the end of the year 9999
    constexpr int farthestCell = 10'000;
    if constexpr (std::same_as<T, int>) value = std::clamp(value, -CountObject::largest, CountObject::largest);
    else if constexpr (std::same_as<T, std::int64_t>) value = std::clamp(value, -latestTime, latestTime);
    else if constexpr (std::same_as<T, Vector2Int>)
        value = {std::clamp(value.x, -farthestCell, farthestCell), std::clamp(value.y, -farthestCell, farthestCell)};
    else if constexpr (Described<T>) T::VisitMembers([&](std::string_view, auto member) { ClampSavedNumbers(value.*member); });
    else if constexpr (requires { *value; }) {
        if (value) ClampSavedNumbers(*value);
    } else if constexpr (std::ranges::range<T> && !std::same_as<T, std::string> && !std::same_as<T, std::vector<bool>>) {
        for (auto& element : value) ClampSavedNumbers(element);
    }
}
