// Sends a counter event whose value is the time since the game started, in seconds.
#pragma once

#include "backend/VyrAnalytics.h"

inline void LogMomentCounter(std::string_view counterType, const std::string& name) {
    VyrAnalytics::CounterLog({{name, std::int64_t(Clock::GameSeconds())}}, std::string(counterType), "", "", "", "");
}

// Like LogMomentCounter, but only once per run for each name.
inline void LogMomentCounterOnce(std::string_view counterType, const std::string& name) {
    static PerRun<std::set<std::string>> logged;
    if (logged->insert(std::string(counterType) + name).second) LogMomentCounter(counterType, name);
}
