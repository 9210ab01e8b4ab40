/*
 * Stores bytes in a JSON field as base64 text and reads them back, with OpenSSL's block functions.
 */
#include "services/account/Documents.h"

#include <openssl/evp.h>

Json Documents::Blob(std::string_view bytes) {
    // Four characters for every three bytes begun, plus the zero that EVP_EncodeBlock appends: 4
    // bytes need 8 + 1. The resize drops that zero.
    std::string base64((bytes.size() + 2) / 3 * 4 + 1, '\0');
    base64.resize(std::size_t(EVP_EncodeBlock(reinterpret_cast<unsigned char*>(base64.data()),
                                              reinterpret_cast<const unsigned char*>(bytes.data()), int(bytes.size()))));
    return Json::Object{{"bytes", base64}};
}

std::optional<std::string> Documents::BytesOf(const Json& field) {
    const std::string base64 = field["bytes"].AsText();
    std::string bytes(base64.size(), '\0');
    const int size = EVP_DecodeBlock(reinterpret_cast<unsigned char*>(bytes.data()), reinterpret_cast<const unsigned char*>(base64.data()),
                                     int(base64.size()));
    if (size <= 0) return {};
    // EVP_DecodeBlock counts padding as bytes. "QQ==" decodes to 3, and both checks match, which
    // leaves 1.
    bytes.resize(std::size_t(size - base64.ends_with("=") - base64.ends_with("==")));
    return bytes;
}
