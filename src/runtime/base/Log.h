// One log for the whole game. Every line names its source in brackets, such as "[Scene]". Warnings and errors go to stderr,
// and all lines to the LogFile. Any thread may log.
#pragma once

#include "runtime/base/Standard.h"

enum class LogLevel { Info, Warning, Error };

void Log(LogLevel level, std::string_view text);
inline void LogInfo(std::string_view text) { Log(LogLevel::Info, text); }
inline void LogWarning(std::string_view text) { Log(LogLevel::Warning, text); }
inline void LogError(std::string_view text) { Log(LogLevel::Error, text); }

// Logs the exception that is being handled, together with its source.
void LogException(std::string_view source);

// Runs the action. If it throws, logs the exception and returns false.
template<class Action> bool TryOrLog(std::string_view source, const Action& action) {
    try {
        action();
        return true;
    } catch (...) {
        LogException(source);
        return false;
    }
}

// Passes every line to a listener as well, for tests. The listener must not log. An empty function removes it.
using LogListener = std::function<void(LogLevel, std::string_view)>;
void ListenToLog(LogListener listener);
