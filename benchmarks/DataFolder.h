// A temporary folder for the saves of a benchmark. Its name contains the process ID, because several users may share the machine.
#pragma once

#include <unistd.h>

#include "runtime/base/Standard.h"

// Has to be destroyed after the run, which writes its save until it ends.
struct DataFolder {
    ~DataFolder() { std::filesystem::remove_all(data); }
    const std::filesystem::path data = std::filesystem::temp_directory_path() / ("mirel-bench-" + std::to_string(getpid()));
};
