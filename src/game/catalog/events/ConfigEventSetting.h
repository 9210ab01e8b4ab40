// The period in which an event can be played.
#pragma once

#include "runtime/base/Json.h"

struct ConfigEventSetting {
    std::string eventName;
    std::int64_t timeStart = 0;  // Unix seconds
    std::int64_t timeEnd = 0;
    int timeOffset = 0;  // the event does not start later than this many minutes before its end
    std::string unlockQuest;
    int timeSaleOffset = 0;  // minutes from its start to its first sale
    FIELDS(ConfigEventSetting, eventName, timeStart, timeEnd, timeOffset, unlockQuest, timeSaleOffset)
};
