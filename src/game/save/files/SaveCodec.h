// Converts between the bytes of a save file and its JSON text. The text is scrambled with a key.
#pragma once

#include "game/core/Utils.h"

enum class SaveForm {
    Object,  // the text is the only string object of an [MS-NRBF] stream: used for the player's record and the islands
    Text,    // the text only: used for companions, such as minigames' records
};

class SaveCodec {
public:
    static std::string Encode(std::string_view json, std::string_view key = Utils::KEY);
    // Throws if the bytes are not a save file. Ignores bytes after its end.
    static std::string Decode(std::string_view bytes, std::string_view key = Utils::KEY);

    static std::string Encode(std::string_view json, SaveForm form);
    static std::string Decode(std::string_view bytes, SaveForm form);
    static SaveForm FormOf(std::string_view bytes);
};
