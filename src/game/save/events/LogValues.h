// Named numbers that an event keeps for the report at its end. Reading an unknown one adds it with 0.
#pragma once

#include "runtime/base/Json.h"

struct LogValue {
    std::string key;
    int value = 0;
    FIELDS(LogValue, key, value)
};

inline int& LogValueOf(std::vector<LogValue>& values, std::string_view key) {
    for (LogValue& entry : values)
        if (entry.key == key) return entry.value;
    return values.emplace_back(std::string(key), 0).value;
}
