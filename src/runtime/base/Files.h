// Files in the player's data folder, written so that a crash leaves the old file or the new one, never a mix.
#pragma once

#include "runtime/base/Standard.h"

class Files {
public:
    // Where saves and preferences live. Set once, before the game starts.
    static const std::filesystem::path& DataFolder();
    static void SetDataFolder(std::filesystem::path folder);

    // The following know no run and may be called from the worker. Failures throw, except where nothing is the answer.
    static std::optional<std::string> Read(const std::filesystem::path& file);
    // Beside the old one, flushed to the disk, renamed. With `keepOld`, the old one stays as `<name>.old`.
    static void Write(const std::filesystem::path& file, std::string_view bytes, bool keepOld = false);
    // Whether the disk has what a long game still needs, and so many more bytes.
    static bool HasRoomForSaves(const std::filesystem::path& folder, std::uintmax_t besides = 0);
    // For what can come again later. False, and nothing is written, where that room would not be left.
    static bool WriteIfSavesFitToo(const std::filesystem::path& file, std::string_view bytes);
    // Puts a finished and flushed file in the place of another, at once.
    static void Replace(const std::filesystem::path& fresh, const std::filesystem::path& file, bool keepOld = false);
    static std::filesystem::path OldGeneration(const std::filesystem::path& file);
    // Moves a file that cannot be read out of the way, never over another one; tells where it went.
    static std::filesystem::path SetAside(const std::filesystem::path& file);
};
