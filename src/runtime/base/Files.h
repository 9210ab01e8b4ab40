// Reads files, and writes them atomically: after a crash there is the old file or the new one, never a mix.
#pragma once

#include "runtime/base/Standard.h"

class Files {
public:
    // The folder of saves and preferences. Set once, before the game starts.
    static const std::filesystem::path& DataFolder();
    static void SetDataFolder(std::filesystem::path folder);

    // The functions below use no state of the run, so the worker may call them. They throw on failure; Read returns
    // nothing if there is no file.
    static std::optional<std::string> Read(const std::filesystem::path& file);
    // Writes a new file beside the old one, flushes it to the disk and renames it. `keepOld` keeps the old one as `<name>.old`.
    static void Write(const std::filesystem::path& file, std::string_view bytes, bool keepOld = false);
    // True if the disk has room for these bytes and for all that a long game still has to save.
    static bool HasRoomForSaves(const std::filesystem::path& folder, std::uintmax_t besides = 0);
    // For data that can be fetched again. Returns false, and writes nothing, if too little room would be left for saves.
    static bool WriteIfSpaceIsLeft(const std::filesystem::path& file, std::string_view bytes);
    // Replaces a file by another one that is already written and flushed. Atomic.
    static void Replace(const std::filesystem::path& fresh, const std::filesystem::path& file, bool keepOld = false);
    static std::filesystem::path OldGeneration(const std::filesystem::path& file);
    // Renames a damaged file, never over another one, and returns its new path.
    static std::filesystem::path RenameDamaged(const std::filesystem::path& file);
};
