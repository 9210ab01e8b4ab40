#include "game/save/files/SaveCodec.h"

#include "tests/support/RunTest.h"

namespace {
std::string Hex(std::string_view bytes) {
    std::string text;
    for (const char byte : bytes) {
        char digits[3];
        std::snprintf(digits, sizeof(digits), "%02x", std::uint8_t(byte));
        text += digits;
    }
    return text;
}

const std::string start = "0001000000ffffffff01000000000000000601000000";

TEST(SaveCodec, WritesExpectedBytes) {
    EXPECT_EQ(Hex(SaveCodec::Encode(R"({"a":1})", "abcdefg")), start + "07" + "1a4002465f571a" + "0b");
    EXPECT_EQ(Hex(SaveCodec::Encode(R"({"n":"é😀"})", "abcdefg")), start + "0e" + "1a400d465f44c28ef0a789a24119" + "0b");
}

TEST(SaveCodec, RoundTripsAnyLengthAndIgnoresTrailingBytes) {
    for (const std::size_t length : {0u, 1u, 127u, 128u, 16383u, 16384u, 3000000u}) {
        const std::string text(length, '7');
        EXPECT_EQ(SaveCodec::Decode(SaveCodec::Encode(text) + "older bytes"), text);
    }
}

TEST(SaveCodec, TruncatedFileIsRejected) {
    const std::string whole = SaveCodec::Encode(R"({"level":12})");
    for (std::size_t length = 0; length < whole.size(); ++length)
        EXPECT_THROW(SaveCodec::Decode(whole.substr(0, length)), GameError) << length;
    std::string huge = whole;
    huge.replace(22, 1, "\xFF\xFF\xFF\xFF\x0F");
    EXPECT_THROW(SaveCodec::Decode(huge), GameError);
}
}
