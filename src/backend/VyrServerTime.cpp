/*
 * Keeps the server's time as a base plus steady seconds elapsed since the last sync. Without a
 * valid sync it applies the stored difference to the device's clock.
 */
#include "backend/VyrServerTime.h"

#include "runtime/base/Preferences.h"
#include "runtime/base/Run.h"

static constexpr const char* differenceKey = "Vyr_DiffSecondWithServer";

static UtcTime Later(UtcTime time, double seconds) { return time + std::chrono::microseconds(std::llround(seconds * 1e6)); }

double VyrServerTime::SecondsSinceStart() {
    struct Start {
        double seconds = Clock::SteadySeconds();
    };
    static PerRun<Start> start;
    return Clock::SteadySeconds() - start->seconds;
}

// The ranges do not overlap, so the size tells the unit: 1'700'000'000 is read as seconds,
// 1'700'000'000'000 as milliseconds.
std::optional<UtcTime> VyrServerTime::TryParseServerTime(std::int64_t raw) {
    if (raw >= earliestTicks && raw <= 700'000'000'000'000'000) return TimeOfTicks(raw);
    if (raw >= 1'000'000'000'000 && raw <= 9'999'999'999'999) return UtcTime(std::chrono::milliseconds(raw));
    if (raw >= 1'000'000'000 && raw <= 9'999'999'999) return UtcTime(std::chrono::seconds(raw));
    return {};
}

VyrServerTime::VyrServerTime() : difference(Preferences::GetDouble(differenceKey)) {}

void VyrServerTime::Sync(std::int64_t raw) {
    const auto time = TryParseServerTime(raw);
    // An invalid time keeps the old difference, which GetServerUtcTime then falls back on.
    synced = time.has_value();
    if (!time) return;
    baseUtc = *time;
    baseSeconds = SecondsSinceStart();
    // With the server at 12:00:30 and the device at 12:00:00, this is 30.
    difference = std::chrono::duration<double>(baseUtc - Clock::UtcNow()).count();
    Preferences::SetDouble(differenceKey, difference);
    Preferences::Save();
}

UtcTime VyrServerTime::GetServerUtcTime() const {
    const double elapsed = SecondsSinceStart() - baseSeconds;
    if (synced && elapsed >= 0) return Later(baseUtc, elapsed);
    const UtcTime device = Clock::UtcNow();
    const UtcTime corrected = Later(device, difference);
    // A correction that leads to an implausibly early time is ignored.
    return TicksOf(corrected) < earliestTicks ? device : corrected;
}
