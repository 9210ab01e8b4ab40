// Named numbers saved with an event, mostly for the analytics report at its end. Reading an unknown name adds it with the value 0.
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
