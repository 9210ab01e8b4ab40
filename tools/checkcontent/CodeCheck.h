// Checks that the names in the source code exist in the content, and that each event of an event line is implemented.
#pragma once

#include "Names.h"

class CodeCheck {
public:
    explicit CodeCheck(Names& names) : names(names) {}

    // Called after all content has been read.
    void Run(const std::filesystem::path& code);

private:
    void ReadLine(const std::string& line, const Place& place);
    void NeedIds(const std::string& line, const Place& place);
    void NeedTexts(const std::string& line, const Place& place);

    Names& names;
    std::set<std::string> servedEvents;
};
