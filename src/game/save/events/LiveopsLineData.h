// One line of timed events, of which one runs at a time: which one, until when, and its own progress as a JSON text.
#pragma once

#include "game/save/events/LogValues.h"

struct LiveopsLineData {
    // A line with this `restartTime` waits for something else. It is a day in 2038, on which nothing may begin either.
    static constexpr std::int64_t never = std::numeric_limits<int>::max();

    int lineId = 0;
    int currentEventIndex = 0;   // events ended on this line so far
    std::string currentEventId;  // empty when none runs
    std::int64_t endTime = 0;
    std::int64_t restartTime = 0;  // earliest start of the next one
    bool isComplete = false;
    std::string currentEventDataJSON;
    std::vector<LogValue> logValues;

    int GetValue(std::string_view key) { return LogValueOf(logValues, key); }
    void SetValue(std::string_view key, int value) { LogValueOf(logValues, key) = value; }

    FIELDS(LiveopsLineData, lineId, currentEventIndex, currentEventId, endTime, restartTime, isComplete, currentEventDataJSON, logValues)
};
