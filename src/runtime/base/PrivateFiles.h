// Tokens and other credentials: small texts by name, in a folder of the data folder that only this user may open.
#pragma once

#include "runtime/base/Standard.h"

class PrivateFiles {
public:
    // Empty when there is none. What the disk refuses is logged: a credential can be asked for again.
    static std::string Read(std::string_view name);
    static void Write(std::string_view name, std::string_view text);
    static void Remove(std::string_view name);
    static std::filesystem::path PathOf(std::string_view name);
};
