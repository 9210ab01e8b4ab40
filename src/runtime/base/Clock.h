// The only source of time. A live clock follows the machine; a stepped one moves only when told to, so that tests and
// headless runs play days in seconds. Nothing else in the game reads the system's time.
#pragma once

#include "runtime/base/Standard.h"

using UtcTime = std::chrono::sys_time<std::chrono::microseconds>;

class Clock {
public:
    // Seconds since the start. Game time obeys the time scale, real time does not.
    static double GameSeconds();
    static double RealSeconds();
    // How long the last frame took.
    static float FrameSeconds();
    static float RealFrameSeconds();
    static std::uint64_t FrameNumber();

    static float TimeScale();
    static void SetTimeScale(float scale);

    // The device's own idea of date and time; a player may have set it wrong.
    static UtcTime UtcNow();
    static std::int64_t UnixNow();
    static std::chrono::seconds LocalOffset();
    // Runs on while the machine sleeps and never jumps.
    static double SteadySeconds();

    // For whoever drives the frames.
    static bool IsStepped();
    static void StartStepped(UtcTime utc);
    static void BeginFrame(double realSeconds);  // stepped: moves by that much; live: as measured by the caller
    // The device's date is changed; the machine sleeps.
    static void SetUtc(UtcTime utc);
    static void Sleep(double seconds);
    static void SetLocalOffset(std::chrono::seconds offset);
};

// "2026-01-05T10:00:00Z" as a time; nothing when it is not one.
std::optional<UtcTime> ParseUtc(std::string_view text);
