// Writes every log line to a file as long as this object exists. The file of the previous start is kept as "<name>.old".
#pragma once

#include "runtime/base/Standard.h"

class LogFile {
public:
    // If the file cannot be written, the game continues without it.
    explicit LogFile(const std::filesystem::path& path);
    ~LogFile();
    LogFile(const LogFile&) = delete;
    LogFile& operator=(const LogFile&) = delete;
};
