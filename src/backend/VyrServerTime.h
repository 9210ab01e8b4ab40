// The backend's time. Each login synchronises it. Then it advances with the steady clock, unaffected by changes
// of the device's clock. Its difference from the device's clock is stored, and used until the next run's login.
#pragma once

#include "runtime/base/Ticks.h"

class VyrServerTime {
public:
    // Returns the seconds since the first call in this run.
    static double SecondsSinceStart();

    // Parses a time in ticks, Unix seconds or Unix milliseconds; returns nothing if it is none of them.
    static std::optional<UtcTime> TryParseServerTime(std::int64_t raw);

    VyrServerTime();
    // Sets the time that came with a login. If it is not valid, IsServerTimeSynced returns false from then on.
    void Sync(std::int64_t raw);

    UtcTime GetServerUtcTime() const;
    bool IsServerTimeSynced() const { return synced; }
    UtcTime ServerSyncBaseUtcTime() const { return baseUtc; }
    double ServerSyncBaseRealtime() const { return baseSeconds; }
    double DiffSecondWithServer() const { return difference; }

private:
    bool synced = false;
    UtcTime baseUtc{};
    double baseSeconds = -1;
    double difference = 0;  // server minus device
};

// Smaller values are not valid times.
constexpr std::int64_t earliestTicks = 600'000'000'000'000'000;
