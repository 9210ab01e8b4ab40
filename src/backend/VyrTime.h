// Asks the backend what time it is.
#pragma once

#include "runtime/base/Clock.h"

class VyrTime {
public:
    // An answer that is no time calls neither action.
    static void GetUTCTime(std::function<void(UtcTime)> then, std::function<void(const std::string&)> onError);
};
