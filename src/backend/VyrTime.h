// Requests the backend's time.
#pragma once

#include "runtime/base/Clock.h"

class VyrTime {
public:
    // If the answer is not a number, calls neither callback.
    static void GetUTCTime(std::function<void(UtcTime)> then, std::function<void(const std::string&)> onError);
};
