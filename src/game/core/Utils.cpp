#include "game/core/Utils.h"

#include "runtime/base/Digest.h"
#include "runtime/base/Error.h"
#include "runtime/base/Random.h"
#include "runtime/base/Strings.h"
#include "runtime/base/Text.h"

namespace {
std::string Formatted(std::string_view format, std::initializer_list<std::int64_t> numbers) {
    std::vector<std::string> arguments;
    for (const std::int64_t number : numbers) arguments.push_back(std::to_string(number));
    return Format(format, arguments);
}
}

std::string Utils::XOROperator(std::string_view text, std::string_view key) {
    // The key changes only the low seven bits of each UTF-16 unit, so surrogate pairs stay valid.
    std::u16string units = ToUtf16(text);
    for (std::size_t i = 0; i < units.size(); ++i) units[i] = char16_t(units[i] ^ char16_t(key[i % key.size()]));
    return ToUtf8(units);
}

UtcTime Utils::ConvertFromUnixTime(double timeStamp) { return UtcTime(std::chrono::microseconds(std::llround(timeStamp * 1e6))); }

double Utils::ConvertToUnixTime(UtcTime time) { return double(time.time_since_epoch().count()) / 1e6; }

std::int64_t Utils::GetNextDayUnixTime(std::int64_t unixTimeNow) {
    const std::chrono::sys_seconds now{std::chrono::seconds(unixTimeNow)};
    const std::chrono::sys_seconds next = std::chrono::floor<std::chrono::days>(now) + std::chrono::days(1);
    return next.time_since_epoch().count();
}

std::chrono::year_month_day Utils::DateOf(std::int64_t unixTime) {
    return std::chrono::floor<std::chrono::days>(std::chrono::sys_seconds{std::chrono::seconds(unixTime)});
}

std::string Utils::FormatTime(int timeMinute) {
    if (timeMinute / 60 != 0) return Formatted("{0:0}h {1:00}m {2:00}s", {timeMinute / 60, timeMinute % 60, 0});
    return Formatted("{0:00}m {1:00}s", {timeMinute % 60, 0});
}

std::string Utils::FormatTimeSecond(std::int64_t s) {
    if (s / 3600 != 0) return Formatted("{0:0}h {1:00}m {2:00}s", {s / 3600, s / 60 % 60, s % 60});
    return Formatted("{0:00}m {1:00}s", {s / 60 % 60, s % 60});
}

std::string Utils::FormatTimeDay(std::int64_t s) {
    if (s / secondsADay != 0) return Formatted("{0:0}d {1:00}h {2:00}m", {s / secondsADay, s / 3600 % 24, s / 60 % 60});
    return Formatted("{0:00}h {1:00}m {2:00}s", {s / 3600, s / 60 % 60, s % 60});
}

std::string Utils::FormatTimeToDisplay(std::int64_t left, std::int64_t total, std::string_view defaultColorHex) {
    const std::string color(double(left) / double(total) < 0.2 ? "E42923" : defaultColorHex);
    std::string time;
    if (left >= secondsADay) time = Formatted("{0}d {1:D2}h {2:D2}m", {left / secondsADay, left / 3600 % 24, left / 60 % 60});
    else if (left >= 3600) time = Formatted("{0}h {1:D2}m", {left / 3600, left / 60 % 60});
    else time = Formatted("{0:D2}m {1:D2}s", {left / 60 % 60, left % 60});
    return "<color=#" + color + ">" + time + "</color>";
}

std::string Utils::ToRoman(int number) {
    static constexpr std::pair<int, std::string_view> numerals[] = {{1000, "M"}, {900, "CM"}, {500, "D"}, {400, "CD"}, {100, "C"},
                                                                    {90, "XC"},  {50, "L"},   {40, "XL"}, {10, "X"},   {9, "IX"},
                                                                    {5, "V"},    {4, "IV"},   {1, "I"}};
    if (number < 0 || number >= 4000) throw WrongValueError("Insert value betwheen 1 and 3999");
    std::string text;
    for (const auto& [value, numeral] : numerals)
        for (; number >= value; number -= value) text += numeral;
    return text;
}

std::string Utils::GenerateRandomString(int length) {
    static constexpr std::string_view alphabet = "0123456789ABCDEFGHIJKLMNOPQRSTUVXYZabcdefghijklmnopqrstuvwxyz-._";
    if (length < 1) throw WrongValueError("Expected nonce to have positive length");
    std::string text;
    while (text.size() < std::size_t(length))
        for (const std::uint8_t byte : Random::SecureBytes(16))
            if (byte < alphabet.size() && text.size() < std::size_t(length)) text += alphabet[byte];
    return text;
}

std::string Utils::GenerateSHA256NonceFromRawNonce(std::string_view rawNonce) { return Sha256Hex(rawNonce); }
