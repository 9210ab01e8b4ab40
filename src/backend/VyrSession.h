// One session, from the start of the game to its end: its id, its time in the foreground, and a saved state by
// which the next start detects that the game was killed.
#pragma once

#include "runtime/base/Clock.h"

class VyrSession {
public:
    // Returns the id of this run's session, which is created on first use.
    static const std::string& GetCurrentSessionId();
    static const std::string& RenewSessionId();

    // The previous session, if the game was killed. Returned only once.
    struct Killed {
        std::string id, lastState;
        int seconds;
        std::int64_t lastActiveTicks;
    };
    static std::optional<Killed> CheckPreviousSessionKilled();

    // Saves the state at once: "foreground", "background" or "quit".
    static void MarkSessionState(std::string_view state);
    // Updates the saved length of the session and the time of its last activity. Called every five seconds.
    static void Heartbeat();

    void Pause();
    // The time in the background, and whether the device's clock was changed meanwhile.
    struct Absence {
        int seconds = 0;
        bool clockJumped = false;
    };
    Absence Resume();
    bool IsPaused() const { return paused; }
    double GetActiveSessionTimeSeconds() const;

private:
    bool paused = false;
    double activeSeconds = 0;  // before the last return to the foreground
    double stretchStart = 0;
    UtcTime pausedAt{};
    double pausedAtSteady = 0;
};
