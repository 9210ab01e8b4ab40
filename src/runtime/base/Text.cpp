/*
 * Converts texts: to and from numbers, into pieces, to other letter cases, and between UTF-8 and
 * UTF-16. NextCharacter does all the decoding of UTF-8; ToUtf16 and RepairUtf8 walk through their
 * text with it, and RepairJsonText and Capitalized build on those two. Broken characters do not
 * stop a conversion but become U+FFFD, whereas a text that is not a number gives an empty
 * optional. No function keeps state between calls.
 */
#include "runtime/base/Text.h"

#include <charconv>

namespace {
constexpr std::string_view replacement = "\xEF\xBF\xBD";

template<class T> std::optional<T> Parse(std::string_view text) {
    T number{};
    const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
    // The whole text must be the number, so "", " 12" and "12a" are rejected, as is a value that
    // does not fit the type.
    if (error != std::errc() || end != text.data() + text.size()) return {};
    return number;
}

template<class T> std::string Shortest(T number) {
    // Large enough, because the shortest form of a double has at most 24 characters.
    char buffer[32];
    return {buffer, std::to_chars(buffer, std::end(buffer), number).ptr};
}

void AppendCharacter(std::string& out, char32_t c) {
    // The first byte tells the length and holds the highest bits, each further byte holds six:
    // U+00E9 becomes C3 A9.
    if (c < 0x80) out += char(c);
    else if (c < 0x800) out += {char(0xC0 | c >> 6), char(0x80 | (c & 0x3F))};
    else if (c < 0x10000) out += {char(0xE0 | c >> 12), char(0x80 | (c >> 6 & 0x3F)), char(0x80 | (c & 0x3F))};
    else out += {char(0xF0 | c >> 18), char(0x80 | (c >> 12 & 0x3F)), char(0x80 | (c >> 6 & 0x3F)), char(0x80 | (c & 0x3F))};
}

// Returns the value of an escape "\uXXXX" at this position, or -1.
int EscapeAt(std::string_view text, std::size_t at) {
    if (text.size() < at + 6 || text[at] != '\\' || text[at + 1] != 'u') return -1;
    int value = 0;
    const auto [end, error] = std::from_chars(text.data() + at + 2, text.data() + at + 6, value, 16);
    return error == std::errc() && end == text.data() + at + 6 ? value : -1;
}
}

std::vector<std::string> Split(std::string_view text, char separator) {
    std::vector<std::string> pieces;
    // There is always one piece more than there are separators: "a,,b" gives "a", "" and "b", and
    // an empty text gives one empty piece.
    while (true) {
        const std::size_t end = text.find(separator);
        pieces.emplace_back(text.substr(0, end));
        if (end == std::string_view::npos) return pieces;
        text.remove_prefix(end + 1);
    }
}

std::string_view Trim(std::string_view text) {
    const auto first = text.find_first_not_of(" \t\r\n");
    if (first == std::string_view::npos) return {};
    return text.substr(first, text.find_last_not_of(" \t\r\n") - first + 1);
}

std::string ToLower(std::string text) {
    for (char& letter : text)
        if (letter >= 'A' && letter <= 'Z') letter = char(letter - 'A' + 'a');
    return text;
}

std::string Capitalized(std::string_view text) {
    std::u16string letters = ToUtf16(text);
    if (letters.empty()) return "";
    char16_t& first = letters.front();
    // In both ranges the capital lies 32 places before the small letter, as À (U+00C0) before à
    // (U+00E0). The sign ÷ lies among the letters but would turn into ×.
    const bool isSmall = (first >= u'a' && first <= u'z') || (first >= u'à' && first <= u'þ' && first != u'÷');
    if (isSmall) first = char16_t(first - (u'a' - u'A'));
    return ToUtf8(letters);
}

std::string ToHex(std::span<const std::uint8_t> bytes) {
    constexpr char digits[] = "0123456789abcdef";
    std::string text;
    for (const std::uint8_t byte : bytes) text += {digits[byte >> 4], digits[byte & 15]};
    return text;
}

std::string ReplaceAll(std::string text, std::string_view from, std::string_view to) {
    // The search goes on behind the inserted text, so replacing "a" by "aa" ends.
    for (std::size_t at = text.find(from); at != std::string::npos; at = text.find(from, at + to.size())) text.replace(at, from.size(), to);
    return text;
}

std::optional<std::int64_t> ParseInt(std::string_view text) { return Parse<std::int64_t>(text); }
std::optional<double> ParseDouble(std::string_view text) { return Parse<double>(text); }
// Float has its own overload, because as a double, 0.1f would be written with all the digits of
// its rounding error instead of "0.1".
std::string ToText(float number) { return Shortest(number); }
std::string ToText(double number) { return Shortest(number); }

char32_t NextCharacter(std::string_view text, std::size_t& at) {
    // Reads 0 past the end, which is no continuation byte, so a sequence that is cut off ends
    // there.
    const auto byte = [&](std::size_t i) { return i < text.size() ? std::uint8_t(text[i]) : 0u; };
    const std::uint32_t first = byte(at);
    if (first < 0x80) return ++at, first;
    // Length 0 means that no character can start with this byte: it is a continuation byte, or C0,
    // C1 or F5 and above. One byte is skipped then, so callers that loop always advance.
    const std::size_t length = first >= 0xF0 && first < 0xF5   ? 4
                               : first >= 0xE0 && first < 0xF0 ? 3
                               : first >= 0xC2 && first < 0xE0 ? 2
                                                               : 0;
    char32_t character = length ? first & (0xFFu >> (length + 1)) : 0;
    std::size_t used = 1;
    // E2 82 AC starts with 2, becomes 82 and then 20AC, the euro sign. A byte that does not
    // continue the sequence is left for the next call, so E2 82 followed by "a" gives U+FFFD and
    // then "a".
    for (; used < length && (byte(at + used) & 0xC0) == 0x80; ++used) character = character << 6 | (byte(at + used) & 0x3F);
    at += used;
    const bool whole = length && used == length;
    // Rejects characters written with more bytes than they need, such as E0 80 80 for 0. For two
    // bytes, the lower limit C2 above has already done so.
    const bool shortest = length < 3 || character >= (length == 3 ? 0x800u : 0x10000u);
    const bool allowed = character <= 0x10FFFF && (character < 0xD800 || character > 0xDFFF);
    return whole && shortest && allowed ? character : U'\uFFFD';
}

std::string RepairUtf8(std::string_view text) {
    std::string out;
    out.reserve(text.size());
    for (std::size_t at = 0; at < text.size();) {
        const std::size_t start = at;
        const char32_t character = NextCharacter(text, at);
        // A correct U+FFFD in the text also comes here and is copied with the same bytes.
        if (character == U'\uFFFD') out += replacement;
        else out += text.substr(start, at - start);
    }
    return out;
}

std::string RepairJsonText(std::string_view text) {
    std::string out = RepairUtf8(text);
    for (std::size_t at = out.find('\\'); at != std::string::npos; at = out.find('\\', at)) {
        const int unit = EscapeAt(out, at);
        if (unit < 0) at += 2;
        else if (unit < 0xD800 || unit > 0xDFFF) at += 6;
        else if (const int next = EscapeAt(out, at + 6); unit < 0xDC00 && next >= 0xDC00 && next <= 0xDFFF) at += 12;
        else {
            // Half of a surrogate pair without its partner. The replacement is also six characters
            // long, and an escape behind it is examined on its own in the next round.
            out.replace(at, 6, "\\ufffd");
            at += 6;
        }
    }
    return out;
}

std::u16string ToUtf16(std::string_view text) {
    std::u16string out;
    out.reserve(text.size());
    for (std::size_t at = 0; at < text.size();) {
        const char32_t c = NextCharacter(text, at);
        // 0xD7C0 is 0xD800 less 0x40, which takes off the 0x10000 that surrogates leave out:
        // U+1F600 gives D7C0 + 7D = D83D, and DC00 | 200 = DE00.
        if (c < 0x10000) out += char16_t(c);
        else out += {char16_t(0xD7C0 + (c >> 10)), char16_t(0xDC00 | (c & 0x3FF))};
    }
    return out;
}

std::string ToUtf8(std::u16string_view text) {
    std::string out;
    out.reserve(text.size());
    for (std::size_t i = 0; i < text.size(); ++i) {
        const char32_t unit = text[i];
        const bool high = unit >= 0xD800 && unit < 0xDC00;
        // A pair uses up two units, hence the ++i: D83D DE00 becomes U+1F600 again. A surrogate
        // without a partner becomes U+FFFD.
        if (high && i + 1 < text.size() && text[i + 1] >= 0xDC00 && text[i + 1] < 0xE000)
            AppendCharacter(out, 0x10000 + ((unit - 0xD800) << 10) + (char32_t(text[++i]) - 0xDC00));
        else AppendCharacter(out, unit >= 0xD800 && unit < 0xE000 ? U'\uFFFD' : unit);
    }
    return out;
}
