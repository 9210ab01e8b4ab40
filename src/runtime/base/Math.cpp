/*
 * Turns hexadecimal colour text into four floats from 0 to 1.
 */
#include "runtime/base/Math.h"

#include <charconv>

std::optional<Color> ParseColor(std::string_view text) {
    if (!text.starts_with('#') || (text.size() != 7 && text.size() != 9)) return {};
    std::uint32_t value = 0;
    const auto [end, error] = std::from_chars(text.data() + 1, text.data() + text.size(), value, 16);
    // from_chars stops at the first character that is no hex digit, so the end must be checked
    // too.
    if (error != std::errc() || end != text.data() + text.size()) return {};
    // Adds full alpha: 8DCC5F becomes 8DCC5FFF.
    if (text.size() == 7) value = value << 8 | 0xFF;
    const auto part = [&](int shift) { return float(value >> shift & 0xFF) / 255.0f; };
    return Color{part(24), part(16), part(8), part(0)};
}
