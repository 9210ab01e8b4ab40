/*
 * Converts UTC times to file names and back. `Name` and `Parse` share one pattern, so they have to
 * change together.
 */
#include "backend/FileTime.h"

#include <ctime>

static std::string Text(const char* format, UtcTime time) {
    const std::time_t seconds = std::chrono::floor<std::chrono::seconds>(time).time_since_epoch().count();
    std::tm parts{};
    gmtime_r(&seconds, &parts);
    std::array<char, 32> text;
    return std::string(text.data(), std::strftime(text.data(), text.size(), format, &parts));
}

std::string FileTime::Name(UtcTime time) {
    const auto milliseconds = std::chrono::floor<std::chrono::milliseconds>(time).time_since_epoch().count() % 1000;
    // Adding 1000 and cutting off the first digit keeps leading zeros: 7 becomes 1007, then "007",
    // so names still sort by time.
    return Text("%Y%m%d_%H%M%S_", time) + std::to_string(1000 + milliseconds).substr(1);
}

std::optional<UtcTime> FileTime::Parse(std::string_view name) {
    std::tm parts{};
    const std::string copy(name);
    const char* end = strptime(copy.c_str(), "%Y%m%d_%H%M%S_", &parts);
    // The fixed length, 8 + 1 + 6 + 1 + 3 characters, and digits alone after the pattern rule out
    // other names.
    if (name.size() != 19 || !end || copy.find_first_not_of("0123456789", std::size_t(end - copy.c_str())) != std::string::npos) return {};
    return UtcTime(std::chrono::seconds(timegm(&parts)) + std::chrono::milliseconds(std::atoi(end)));
}

std::string FileTime::Day(UtcTime time) { return Text("%Y-%m-%d", time); }
