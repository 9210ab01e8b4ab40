// Tokens and other credentials: small texts by name, in a subfolder of the data folder that only this user can open.
#pragma once

#include "runtime/base/Standard.h"

class PrivateFiles {
public:
    // Returns an empty text if there is none. Disk errors are only logged, because a credential can be requested again.
    static std::string Read(std::string_view name);
    static void Write(std::string_view name, std::string_view text);
    static void Remove(std::string_view name);
    // Read and write texts that are encrypted with a key of this machine. On another machine, they read as empty. A file that an earlier
    // version has written as plain text is encrypted when it is read.
    static std::string ReadEncrypted(std::string_view name);
    static void WriteEncrypted(std::string_view name, std::string text);
    static std::filesystem::path PathOf(std::string_view name);
};
