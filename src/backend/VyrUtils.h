// Small facts about this installation that requests and reports carry.
#pragma once

#include "runtime/base/Standard.h"

class VyrUtils {
public:
    static std::string GetPackageName();
    static std::string GetAppVersion();
    static std::string GetVyrSDKVersion() { return "1.2.5.3"; }
    // Whole hours of the local time zone, such as "7" or "-5".
    static std::string GetUtcOffsetString();
    // The number of an advertisement's kind, whatever a partner calls it: "Rewarded" and "reward" are both 2.
    static std::optional<int> GetAdType(std::string_view name);
    // A new random identifier: 8-4-4-4-12 hexadecimal digits.
    static std::string NewGuid();
};
