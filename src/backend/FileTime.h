// File names made from a UTC time, such as "20260105_100000_250". They sort by time.
#pragma once

#include "runtime/base/Clock.h"

class FileTime {
public:
    static std::string Name(UtcTime time);
    static std::optional<UtcTime> Parse(std::string_view name);
    static std::string Day(UtcTime time);  // "2026-01-05"
};
