#include "runtime/base/Digest.h"

#include <openssl/sha.h>

#include "runtime/base/Text.h"

std::string Sha256Hex(std::string_view bytes) {
    std::array<std::uint8_t, SHA256_DIGEST_LENGTH> digest;
    SHA256(reinterpret_cast<const std::uint8_t*>(bytes.data()), bytes.size(), digest.data());
    return ToHex(digest);
}
