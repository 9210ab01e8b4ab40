#include "game/save/files/SaveCodec.h"

#include "runtime/base/Error.h"

namespace {
using namespace std::string_view_literals;

// SerializationHeaderRecord (root 1, header -1, version 1.0), then the start of BinaryObjectString (object 1).
constexpr std::string_view start = "\x00\x01\x00\x00\x00\xFF\xFF\xFF\xFF\x01\x00\x00\x00\x00\x00\x00\x00\x06\x01\x00\x00\x00"sv;
constexpr char messageEnd = 0x0B;

// Seven bits per byte, lowest first; the highest bit is set if more bytes follow.
void WriteLength(std::string& out, std::size_t length) {
    for (; length >= 0x80; length >>= 7) out += char((length & 0x7F) | 0x80);
    out += char(length);
}

std::size_t ReadLength(std::string_view& bytes) {
    std::size_t length = 0;
    for (int shift = 0; shift < 35; shift += 7) {
        if (bytes.empty()) break;
        const auto byte = std::uint8_t(bytes.front());
        bytes.remove_prefix(1);
        length |= std::size_t(byte & 0x7F) << shift;
        if (!(byte & 0x80)) return length;
    }
    throw WrongValueError("the save file has no valid length");
}
}

std::string SaveCodec::Encode(std::string_view json, std::string_view key) {
    const std::string text = Utils::XOROperator(json, key);
    std::string bytes(start);
    bytes.reserve(start.size() + text.size() + 6);
    WriteLength(bytes, text.size());
    bytes += text;
    bytes += messageEnd;
    return bytes;
}

std::string SaveCodec::Decode(std::string_view bytes, std::string_view key) {
    if (!bytes.starts_with(start)) throw WrongValueError("not a save file");
    bytes.remove_prefix(start.size());
    const std::size_t length = ReadLength(bytes);
    if (length >= bytes.size() || bytes[length] != messageEnd) throw WrongValueError("the save file is truncated");
    return Utils::XOROperator(bytes.substr(0, length), key);
}

std::string SaveCodec::Encode(std::string_view json, SaveForm form) {
    return form == SaveForm::Text ? Utils::XOROperator(json) : Encode(json);
}

std::string SaveCodec::Decode(std::string_view bytes, SaveForm form) {
    return form == SaveForm::Text ? Utils::XOROperator(bytes) : Decode(bytes);
}

SaveForm SaveCodec::FormOf(std::string_view bytes) { return bytes.starts_with(start) ? SaveForm::Object : SaveForm::Text; }
