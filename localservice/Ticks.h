// Time as the game's services write it: steps of 100 nanoseconds since 0001-01-01 UTC.
#pragma once

#include <chrono>
#include <cstdint>

constexpr int64_t ticksPerSecond = 10'000'000;
constexpr int64_t ticksAtUnixEpoch = 621'355'968'000'000'000;

inline int64_t TicksNow() {
    using Tick = std::chrono::duration<int64_t, std::ratio<1, ticksPerSecond>>;
    return ticksAtUnixEpoch + std::chrono::duration_cast<Tick>(std::chrono::system_clock::now().time_since_epoch()).count();
}
