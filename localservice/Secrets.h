// What nobody can guess, for keys and tokens, and how such bytes are written down.
#pragma once

#include <span>
#include <string>
#include <string_view>
#include <vector>

using Bytes = std::vector<unsigned char>;

Bytes RandomBytes(size_t count);
std::string HexOf(std::span<const unsigned char> bytes);
std::string DigestOf(std::string_view text);  // its SHA-256, in hexadecimal
inline std::string NewSecret(size_t bytes = 32) { return HexOf(RandomBytes(bytes)); }
