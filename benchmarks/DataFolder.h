// Where a benchmark's saves lie for as long as it runs. Nobody else's has the same name: several users may share the machine.
#pragma once

#include <unistd.h>

#include "runtime/base/Standard.h"

// It outlives the run, which writes its save until it ends.
struct DataFolder {
    ~DataFolder() { std::filesystem::remove_all(data); }
    const std::filesystem::path data = std::filesystem::temp_directory_path() / ("mirel-bench-" + std::to_string(getpid()));
};
