// Reads the event files that WriteFileService has written.
#pragma once

#include "backend/EventQueue.h"

class ReadFileService {
public:
    // Returns the files, oldest first. Deletes those that are older than fifteen days.
    static std::vector<std::filesystem::path> Files();
    // Logs and skips lines that cannot be read.
    static EventQueue::Page Read(const std::filesystem::path& file);
    static void Delete(const std::filesystem::path& file);
    // Returns the ".jsonl" files of a folder, sorted by name; none if the folder does not exist.
    static std::vector<std::filesystem::path> In(const std::filesystem::path& folder);
};
