// The saved state of a line of timed events: the running event, its end, and the event's own progress as JSON.
#pragma once

#include "game/save/events/LogValues.h"

struct LiveopsLineData {
    // `restartTime` of a line that does not wait for a time. Check for this value explicitly: as a time, it lies in 2038.
    static constexpr std::int64_t never = std::numeric_limits<int>::max();

    int lineId = 0;
    int currentEventIndex = 0;   // number of events that have ended on this line
    std::string currentEventId;  // empty when none runs
    std::int64_t endTime = 0;
    std::int64_t restartTime = 0;  // earliest start of the next event
    bool isComplete = false;
    std::string currentEventDataJSON;
    std::vector<LogValue> logValues;

    int GetValue(std::string_view key) { return LogValueOf(logValues, key); }
    void SetValue(std::string_view key, int value) { LogValueOf(logValues, key) = value; }

    FIELDS(LiveopsLineData, lineId, currentEventIndex, currentEventId, endTime, restartTime, isComplete, currentEventDataJSON, logValues)
};
