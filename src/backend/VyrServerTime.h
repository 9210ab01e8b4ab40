// The backend's clock, as far as this device knows it. A login brings it; from then on it runs with the steady
// clock, so that a changed device clock does not disturb it. The last difference is kept for the next run.
#pragma once

#include "runtime/base/Ticks.h"

class VyrServerTime {
public:
    // Seconds since this run of the game began.
    static double SecondsSinceStart();

    // Reads a time given in ticks, Unix seconds or Unix milliseconds; nothing when it is none of them.
    static std::optional<UtcTime> TryParseServerTime(std::int64_t raw);

    VyrServerTime();
    // The time that came with a login; an unreadable one only ends the synchronous state.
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

// Earlier than any real time: such a value was never set.
constexpr std::int64_t earliestTicks = 600'000'000'000'000'000;
