// The checks for the game's texts, by path.
#pragma once

#include "RecordCheck.h"

struct TextKind {
    using Check = std::function<void(RecordCheck& check, Names& names, const Json& json)>;

    std::string path;  // below content/texts, with * for a number or a name
    Check check;

    bool Fits(std::string_view text) const;
    static const std::vector<TextKind>& All();
};
