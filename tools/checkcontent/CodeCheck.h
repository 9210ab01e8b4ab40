// What the source code names must exist in the content, and each event of the lines needs its rules in the code.
#pragma once

#include "Names.h"

class CodeCheck {
public:
    explicit CodeCheck(Names& names) : names(names) {}

    // When all content is read.
    void Run(const std::filesystem::path& code);

private:
    void ReadLine(const std::string& line, const Place& place);
    void NeedIds(const std::string& line, const Place& place);
    void NeedTexts(const std::string& line, const Place& place);

    Names& names;
    std::set<std::string> servedEvents;
};
