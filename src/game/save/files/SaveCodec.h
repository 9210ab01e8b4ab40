// The bytes of a save file: its JSON text, scrambled.
#pragma once

#include "game/core/Utils.h"

enum class SaveForm {
    Object,  // as the one string object of a [MS-NRBF] stream: the player's record and the islands
    Text,    // nothing around it: what accompanies them, such as minigames' records
};

class SaveCodec {
public:
    static std::string Encode(std::string_view json, std::string_view key = Utils::KEY);
    // Throws for anything that is no save file. Bytes after the end are ignored.
    static std::string Decode(std::string_view bytes, std::string_view key = Utils::KEY);

    static std::string Encode(std::string_view json, SaveForm form);
    static std::string Decode(std::string_view bytes, SaveForm form);
    static SaveForm FormOf(std::string_view bytes);
};
