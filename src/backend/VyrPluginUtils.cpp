/*
 * Splits seconds by division and remainder, showing hours only if there are some: 3661 gives
 * "1:01:01", 61 gives "01:01".
 */
#include "backend/VyrPluginUtils.h"

#include "runtime/base/Strings.h"

std::string VyrPluginUtils::FormatTimeSecond(std::int64_t seconds) {
    const std::int64_t hours = seconds / 3600;
    const std::string minutes = std::to_string(seconds / 60 % 60), rest = std::to_string(seconds % 60);
    return hours != 0 ? Format("{0:0}:{1:00}:{2:00}", {std::to_string(hours), minutes, rest}) : Format("{0:00}:{1:00}", {minutes, rest});
}
