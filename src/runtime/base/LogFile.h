// While it lives, every line of the log goes to a file. That of the start before is kept beside it, as "<name>.old".
#pragma once

#include "runtime/base/Standard.h"

class LogFile {
public:
    // Where the file cannot be written, the game goes on without.
    explicit LogFile(const std::filesystem::path& path);
    ~LogFile();
    LogFile(const LogFile&) = delete;
    LogFile& operator=(const LogFile&) = delete;
};
