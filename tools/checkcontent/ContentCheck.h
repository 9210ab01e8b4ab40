// Reads every file that a designer writes and tells what does not fit together. A new kind of file gets an operation
// of its own here, which tells `Names` what the file defines and what it asks for.
#pragma once

#include "Names.h"

class ContentCheck {
public:
    // As the game looks them up: what is in an earlier folder hides what is in a later one.
    explicit ContentCheck(std::vector<std::filesystem::path> folders) : folders(std::move(folders)) {}

    // One line for each mistake: "file:line: what".
    std::vector<std::string> Run();

private:
    void CheckTexts();
    void CheckStrings();
    void CheckSprites();
    void CheckIslands();

    using Files = std::map<std::string, std::filesystem::path>;  // by path below the content folder
    Files List(const std::string& folder, std::string_view ending) const;

    std::vector<std::filesystem::path> folders;
    Names names;
};
