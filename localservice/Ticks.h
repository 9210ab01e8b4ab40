// The system's time, in the format of the services.
#pragma once

#include "runtime/base/Ticks.h"

inline int64_t TicksNow() { return TicksOf(std::chrono::floor<std::chrono::microseconds>(std::chrono::system_clock::now())); }
