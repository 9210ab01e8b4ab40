// Converts between UTC and local time with the offset of that date, which differs between summer and winter.
#pragma once

#include "runtime/base/Clock.h"

using LocalTime = std::chrono::local_time<std::chrono::microseconds>;

// Returns the offset of local time from UTC at the given time.
std::chrono::seconds LocalOffsetAt(UtcTime time);

inline LocalTime ToLocal(UtcTime time) { return LocalTime(time.time_since_epoch() + LocalOffsetAt(time)); }

inline UtcTime ToUtc(LocalTime time) {
    const UtcTime roughly(time.time_since_epoch());
    return roughly - LocalOffsetAt(roughly - LocalOffsetAt(roughly));
}
