/*
 * Sends each line to stderr, the log file and the listener, as far as they apply. One mutex covers
 * the listener and the file pointer, so lines from several threads do not mix and LogFile can open
 * or close the file between them.
 */
#include "runtime/base/Log.h"

#include <cstdio>
#include <mutex>

#include "runtime/base/LogFile.h"

namespace {
std::mutex guard;
LogListener listener;
std::FILE* logFile = nullptr;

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
    // Info lines put a null in place of stderr, which the loop skips.
    for (std::FILE* target : {level == LogLevel::Info ? nullptr : stderr, logFile}) {
        if (!target) continue;
        std::fprintf(target, "%s%.*s\n", Prefix(level), static_cast<int>(text.size()), text.data());
        std::fflush(target);  // so that the last lines before a crash are not lost
    }
    // Called with the mutex held, so a listener that logs would deadlock.
    if (listener) listener(level, text);
}

void LogException(std::string_view source) {
    std::string text = "[" + std::string(source) + "] ";
    try {
        // Rethrows the exception being handled to learn its type; outside a catch block this would
        // end the program.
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

LogFile::LogFile(const std::filesystem::path& path) {
    std::error_code ignored;
    // Fails on a first start, when there is no file yet.
    std::filesystem::rename(path, path.string() + ".old", ignored);
    std::lock_guard lock(guard);
    logFile = std::fopen(path.c_str(), "we");
}

LogFile::~LogFile() {
    std::lock_guard lock(guard);
    if (logFile) std::fclose(std::exchange(logFile, nullptr));
}
