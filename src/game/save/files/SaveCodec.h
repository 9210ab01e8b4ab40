// The bytes of a save file: its JSON text, scrambled, as the one string object of a [MS-NRBF] stream. Minigames' files
// are made the same way.
#pragma once

#include "game/core/Utils.h"

class SaveCodec {
public:
    static std::string Encode(std::string_view json, std::string_view key = Utils::KEY);
    // Throws for anything that is no save file. Bytes after the end are ignored.
    static std::string Decode(std::string_view bytes, std::string_view key = Utils::KEY);
};
