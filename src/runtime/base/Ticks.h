// The time format of the outside services: steps of 100 nanoseconds since 0001-01-01 UTC.
#pragma once

#include "runtime/base/Clock.h"

constexpr std::int64_t ticksPerSecond = 10'000'000;
constexpr std::int64_t ticksAtUnixEpoch = 621'355'968'000'000'000;

inline std::int64_t TicksOf(UtcTime time) { return ticksAtUnixEpoch + time.time_since_epoch().count() * 10; }
inline UtcTime TimeOfTicks(std::int64_t ticks) { return UtcTime(std::chrono::microseconds((ticks - ticksAtUnixEpoch) / 10)); }
