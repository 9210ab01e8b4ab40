// When an event can be played.
#pragma once

#include "runtime/base/Json.h"

struct ConfigEventSetting {
    std::string eventName;
    std::int64_t timeStart = 0;  // Unix seconds
    std::int64_t timeEnd = 0;
    int timeOffset = 0;  // minutes before the end from which it no longer starts
    std::string unlockQuest;
    int timeSaleOffset = 0;  // minutes from its start to its first sale
    FIELDS(ConfigEventSetting, eventName, timeStart, timeEnd, timeOffset, unlockQuest, timeSaleOffset)
};
