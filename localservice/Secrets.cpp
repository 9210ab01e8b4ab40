#include "localservice/Secrets.h"

#include <openssl/rand.h>
#include <openssl/sha.h>

#include <stdexcept>

Bytes RandomBytes(size_t count) {
    Bytes bytes(count);
    if (RAND_bytes(bytes.data(), int(count)) != 1) throw std::runtime_error("no randomness");
    return bytes;
}

std::string HexOf(std::span<const unsigned char> bytes) {
    std::string hex;
    for (const unsigned char byte : bytes) hex += {"0123456789abcdef"[byte >> 4], "0123456789abcdef"[byte & 15]};
    return hex;
}

std::string DigestOf(std::string_view text) {
    Bytes digest(SHA256_DIGEST_LENGTH);
    SHA256(reinterpret_cast<const unsigned char*>(text.data()), text.size(), digest.data());
    return HexOf(digest);
}
