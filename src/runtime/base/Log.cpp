#include "runtime/base/Log.h"

#include <cstdio>
#include <mutex>

namespace {
std::mutex guard;
LogListener listener;

const char* Prefix(LogLevel level) {
    switch (level) {
        case LogLevel::Error: return "error: ";
        case LogLevel::Warning: return "warning: ";
        case LogLevel::Info: break;
    }
    return "";
}
}

void Log(LogLevel level, std::string_view text) {
    std::lock_guard lock(guard);
    std::fprintf(stderr, "%s%.*s\n", Prefix(level), static_cast<int>(text.size()), text.data());
    if (listener) listener(level, text);
}

void LogException(std::string_view source) {
    std::string text = "[" + std::string(source) + "] ";
    try {
        throw;
    } catch (const std::exception& error) {
        text += error.what();
    } catch (...) {
        text += "unknown exception";
    }
    LogError(text);
}

void ListenToLog(LogListener newListener) {
    std::lock_guard lock(guard);
    listener = std::move(newListener);
}
