// One analytics event for the backend.
#pragma once

#include "runtime/base/Json.h"

class VyrServerTime;

struct Parameter {
    std::string name;
    std::string value;

    Parameter() = default;
    Parameter(std::string name, std::string value) : name(std::move(name)), value(std::move(value)) {}
    Parameter(std::string name, const char* value) : Parameter(std::move(name), std::string(value)) {}
    Parameter(std::string name, double value);  // written with up to 15 significant digits
    template<std::integral T> Parameter(std::string name, T value) : Parameter(std::move(name), std::to_string(std::int64_t(value))) {}
    FIELDS(Parameter, name, value)
};

struct EventItem {
    std::string eventName;
    std::vector<Parameter> parameters;
    bool isTimeSynced = false;  // whether "utcTime" is already the server's time
    double realtimeSinceStartup = 0;
    std::int64_t clientTicks = 0;  // the device's time
    std::string sessionId;
    FIELDS(EventItem, eventName, parameters, isTimeSynced, realtimeSinceStartup, clientTicks, sessionId)

    // Adds a parameter at the end. Removes an existing one of the same name.
    void AddParameter(Parameter parameter);
    const std::string* Find(std::string_view name) const;

    // Replaces the device's time with the server's, if the client knows it. The time of this session's events is
    // counted back from the last login; for others, the difference between the two clocks is added.
    void CorrectTime(const VyrServerTime& server, std::string_view currentSession);

private:
    void AdjustUtcTimeMonotonic(std::int64_t baseTicks, double baseSeconds);
    void AdjustUtcTimeFallback(std::int64_t difference, std::int64_t serverNow);
    std::int64_t GetCurrentUtcTicksParam() const;
    void SetServerTime(std::int64_t ticks);
};

struct CounterItem {
    std::string paramterName;
    std::int64_t value = 0;
    Parameter ToParamter() const { return {paramterName, value}; }
};
