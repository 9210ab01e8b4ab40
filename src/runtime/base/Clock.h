// The only source of time: nothing else in the game reads the system clock. A live clock follows the machine. A stepped
// clock moves only when code advances it, so tests and headless runs play days in seconds.
#pragma once

#include "runtime/base/Standard.h"

using UtcTime = std::chrono::sys_time<std::chrono::microseconds>;

class Clock {
public:
    // Seconds since the start, without pauses. The time scale applies to game time only.
    static double GameSeconds();
    static double RealSeconds();
    // Duration of the last frame.
    static float FrameSeconds();
    static float RealFrameSeconds();
    static std::uint64_t FrameNumber();

    static float TimeScale();
    static void SetTimeScale(float scale);

    // Date and time of the device, which the player may have set wrong.
    static UtcTime UtcNow();
    static std::int64_t UnixNow();
    static std::chrono::seconds LocalOffset();
    // Monotonic: continues during a pause and while the machine sleeps, and never jumps.
    static double SteadySeconds();

    // For the code that drives the frames.
    static bool IsStepped();
    static void StartStepped(UtcTime utc);
    static void BeginFrame(double realSeconds);  // starts a frame of this length; a stepped clock advances by it
    // Simulate a changed date of the device, and a machine that sleeps for a while.
    static void SetUtc(UtcTime utc);
    static void Sleep(double seconds);
    static void SetLocalOffset(std::chrono::seconds offset);
};

// Parses a time such as "2026-01-05T10:00:00Z"; returns nothing if the text is no such time.
std::optional<UtcTime> ParseUtc(std::string_view text);
