// Formats durations like a digital clock: "01:01", "1:15:00".
#pragma once

#include "runtime/base/Standard.h"

class VyrPluginUtils {
public:
    static std::string FormatTime(int minutes) { return FormatTimeSecond(std::int64_t(minutes) * 60); }
    static std::string FormatTimeSecond(std::int64_t seconds);
};
