// The machine's time, as the services write it.
#pragma once

#include "runtime/base/Ticks.h"

inline int64_t TicksNow() { return TicksOf(std::chrono::floor<std::chrono::microseconds>(std::chrono::system_clock::now())); }
