// One session of play, from the start of the game to its end: its id, its time in the foreground, and the marks by
// which the next start can tell that this one was killed.
#pragma once

#include "runtime/base/Clock.h"

class VyrSession {
public:
    // The id of this run's session, made at the first question.
    static const std::string& GetCurrentSessionId();
    static void RenewSessionId();

    // Whether the previous session ended without a word; told once.
    struct Killed {
        std::string id, lastState;
        int seconds;
        std::int64_t lastActiveTicks;
    };
    static std::optional<Killed> CheckPreviousSessionKilled();

    // "foreground", "background" or "quit", on the disk at once.
    static void MarkSessionState(std::string_view state);
    static void Heartbeat();

    void Pause();
    // How long the game was away, and whether the device's clock was changed meanwhile.
    struct Absence {
        int seconds = 0;
        bool clockJumped = false;
    };
    Absence Resume();
    bool IsPaused() const { return paused; }
    double GetActiveSessionTimeSeconds() const;

private:
    bool paused = false;
    double activeSeconds = 0;  // before the current stretch in the foreground
    double stretchStart = 0;
    UtcTime pausedAt{};
    double pausedAtSteady = 0;
};
