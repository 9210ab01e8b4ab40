// Sends a counter event whose value is the time since the game started, in seconds.
#pragma once

#include "backend/VyrAnalytics.h"

inline void LogTimeCounter(std::string_view counterType, const std::string& name) {
    VyrAnalytics::CounterLog({{name, std::int64_t(Clock::GameSeconds())}}, std::string(counterType));
}

// Like LogTimeCounter, but only once per run for each name.
inline void LogTimeCounterOnce(std::string_view counterType, const std::string& name) {
    static PerRun<std::set<std::string>> logged;
    if (logged->insert(std::string(counterType) + name).second) LogTimeCounter(counterType, name);
}
