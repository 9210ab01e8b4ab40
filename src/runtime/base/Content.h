// What the game is made of: files that a designer may change. Looked up in a list of folders, first hit wins.
#pragma once

#include "runtime/base/Standard.h"

class Content {
public:
    // In order of preference: a folder given by the user, the game's own, the one that the build made.
    static void SetFolders(std::vector<std::filesystem::path> folders);
    static const std::vector<std::filesystem::path>& Folders();

    // "templates/kit/Panel.xml" → the file; nothing when no folder has it.
    static std::optional<std::filesystem::path> Find(std::string_view path);
    // The same file in every folder that has it, for tables that add up.
    static std::vector<std::filesystem::path> FindAll(std::string_view path);
    static std::optional<std::string> Read(std::string_view path);
    // All files below a folder with that ending, as paths for Find, sorted, each once.
    static std::vector<std::string> List(std::string_view folder, std::string_view ending);
};
