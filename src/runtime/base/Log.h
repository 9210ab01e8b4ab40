// One log for the whole game. Every line names its source in brackets, such as "[Scene]".
#pragma once

#include "runtime/base/Standard.h"

enum class LogLevel { Info, Warning, Error };

void Log(LogLevel level, std::string_view text);
inline void LogInfo(std::string_view text) { Log(LogLevel::Info, text); }
inline void LogWarning(std::string_view text) { Log(LogLevel::Warning, text); }
inline void LogError(std::string_view text) { Log(LogLevel::Error, text); }

// Writes the exception that is being handled, with the place it came from.
void LogException(std::string_view source);

// Whether the action came to its end. What it throws is logged, and goes no further.
template<class Action> bool TryOrLog(std::string_view source, const Action& action) {
    try {
        action();
        return true;
    } catch (...) {
        LogException(source);
        return false;
    }
}

// Tests and the headless mode listen to what is logged; an empty listener restores the console alone.
using LogListener = std::function<void(LogLevel, std::string_view)>;
void ListenToLog(LogListener listener);
