// The backend's counters about advertising tell when something happened: their value is the run's age in seconds.
#pragma once

#include "backend/VyrAnalytics.h"

inline void LogMomentCounter(std::string_view counterType, const std::string& name) {
    VyrAnalytics::CounterLog({{name, std::int64_t(Clock::GameSeconds())}}, std::string(counterType), "", "", "", "");
}

// The same, once per run and name.
inline void LogMomentCounterOnce(std::string_view counterType, const std::string& name) {
    static PerRun<std::set<std::string>> logged;
    if (logged->insert(std::string(counterType) + name).second) LogMomentCounter(counterType, name);
}
