// Finds the events that wait in files.
#pragma once

#include "backend/EventQueue.h"

class ReadFileService {
public:
    // Oldest first. Files older than fifteen days are deleted instead.
    static std::vector<std::filesystem::path> Files();
    // Lines that cannot be read are logged and left out.
    static EventQueue::Page Read(const std::filesystem::path& file);
    static void Delete(const std::filesystem::path& file);
    // The files of a folder, sorted by name; none when there is no folder.
    static std::vector<std::filesystem::path> In(const std::filesystem::path& folder);
};
