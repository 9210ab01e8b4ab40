// Functions for strings, numbers and Unicode.
#pragma once

#include "runtime/base/Standard.h"

std::vector<std::string> Split(std::string_view text, char separator);
std::string_view Trim(std::string_view text);
std::string ToLower(std::string text);           // only A to Z
std::string Capitalized(std::string_view text);  // the first letter in upper case, even with an accent
std::string ToHex(std::span<const std::uint8_t> bytes);
std::string ReplaceAll(std::string text, std::string_view from, std::string_view to);

// Conversion between numbers and texts, independent of the machine's locale.
std::optional<std::int64_t> ParseInt(std::string_view text);
std::optional<double> ParseDouble(std::string_view text);
std::string ToText(float number);  // the shortest form: "2", "0.5"
std::string ToText(double number);

// Decodes one character and advances `at`; returns U+FFFD for an invalid one.
char32_t NextCharacter(std::string_view text, std::size_t& at);
// Replaces invalid UTF-8 by U+FFFD.
std::string RepairUtf8(std::string_view text);
// Also replaces escaped surrogates without their other half ("\ud800"), which other programs may write.
std::string RepairJsonText(std::string_view text);
std::u16string ToUtf16(std::string_view text);
std::string ToUtf8(std::u16string_view text);
