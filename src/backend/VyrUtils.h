// Values that requests and events contain, such as the game's version.
#pragma once

#include "runtime/base/Standard.h"

class VyrUtils {
public:
    static std::string GetPackageName();
    static std::string GetAppVersion();
    static std::string GetVyrSDKVersion() { return "1.2.5.3"; }
    // Returns the time zone's offset from UTC in whole hours, such as "7" or "-5".
    static std::string GetUtcOffsetString();
    // Returns the number of an ad type. Partners use different names: "Rewarded" and "reward" are both 2.
    static std::optional<int> GetAdType(std::string_view name);
    // Returns a new random identifier: 8-4-4-4-12 hexadecimal digits.
    static std::string NewGuid();
};
