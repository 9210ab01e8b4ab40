// One thing that happened in the game, on its way to the backend.
#pragma once

#include "runtime/base/Json.h"

class VyrServerTime;

struct Parameter {
    std::string name;
    std::string value;

    Parameter() = default;
    Parameter(std::string name, std::string value) : name(std::move(name)), value(std::move(value)) {}
    Parameter(std::string name, const char* value) : Parameter(std::move(name), std::string(value)) {}
    Parameter(std::string name, double value);  // up to 15 digits, with a point
    template<std::integral T> Parameter(std::string name, T value) : Parameter(std::move(name), std::to_string(std::int64_t(value))) {}
    FIELDS(Parameter, name, value)
};

struct EventItem {
    std::string eventName;
    std::vector<Parameter> parameters;
    bool isTimeSynced = false;  // "utcTime" is the server's time
    double realtimeSinceStartup = 0;
    std::int64_t clientTicks = 0;  // the device's clock
    std::string sessionId;
    FIELDS(EventItem, eventName, parameters, isTimeSynced, realtimeSinceStartup, clientTicks, sessionId)

    // A parameter of the same name gives way, and the new one stands last.
    void AddParameter(Parameter parameter);
    const std::string* Find(std::string_view name) const;

    // Replaces the device's time by the server's, once the client knows it. Events of this session count back from
    // the moment of the login; others trust the difference between the two clocks.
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
