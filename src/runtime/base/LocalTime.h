// Times as the clock on the player's wall shows them, also on days when summer time has begun or ended since.
#pragma once

#include "runtime/base/Clock.h"

using LocalTime = std::chrono::local_time<std::chrono::microseconds>;

// What Clock::LocalOffset is, was or will be at that time.
std::chrono::seconds LocalOffsetAt(UtcTime time);

inline LocalTime ToLocal(UtcTime time) { return LocalTime(time.time_since_epoch() + LocalOffsetAt(time)); }

inline UtcTime ToUtc(LocalTime time) {
    const UtcTime roughly(time.time_since_epoch());
    return roughly - LocalOffsetAt(roughly - LocalOffsetAt(roughly));
}
