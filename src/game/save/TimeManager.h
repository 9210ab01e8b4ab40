// The game's clock: the server's time, continued locally. All game rules use it instead of the device's clock, which players can change. If
// the server does not answer, the device's time is accepted. The clock is set again after every pause, so it can jump in either direction.
#pragma once

#include "game/core/OnlineServices.h"
#include "runtime/base/Event.h"
#include "runtime/base/Routine.h"

class TimeManager : public RoutineOwner, public RunSingleton<TimeManager> {
public:
    // The device's time until a time has been accepted; for testers, always.
    static std::int64_t UnixTimeNow();
    static UtcTime TimeNow();
    static bool IsToday(std::int64_t unixTime);  // by the date in UTC
    static bool HasInit();
    // Sets `stamp` to now if it lies in the future, which happens after the clock was set back, and returns it. Waiting times are counted
    // from stamps corrected like this, so that none takes too long. Timed events use EventClockGuard instead.
    static std::int64_t& ClampToNow(std::int64_t& stamp);
    // Returns the seconds since a time stored in the preferences, which is corrected in the same way.
    static std::int64_t SecondsSince(std::string_view preference);

    // Calls `listener` at each change of the date (UTC), also if it changed during a pause, until `owner` is destroyed. If the date changed
    // while the game was closed, the call comes before any island has subscribed, so daily features also compare dates when they start.
    static void SubscribeNewDayEvent(const Referable* owner, std::function<void()> listener);

    // When the game was last paused, or covered by an advertisement; 0 after the clock was set again.
    static inline PerRun<std::int64_t> pauseGameTimestamp;
    // For testers: seconds to add to the time, and whether to use the device's time.
    static inline PerRun<std::int64_t> alterTime;
    static inline PerRun<bool> shouldUseLocalTime;

    // --- Waiting for a valid time at the start ---
    enum class State { Waiting, Valid, NoNetwork, UpdateForced };
    void Start();
    State GetState() const { return state; }
    bool IsValid() const { return state == State::Valid; }
    const UpdateInfo& Update() const { return update; }  // describes the required update in the state UpdateForced
    void Reconnect();
    Event<> onStateChanged;

    // Returns the name of the active scene. Set by ClockGate.
    std::function<std::string()> activeSceneName = [] { return std::string("Splash"); };
    // Raised when the player returns to an island after more than five hours. The home island is then loaded again.
    Event<> onLongAbsence;
    // Called when the player is back after `seconds`. TimeManager calls it after pauses, IdleDetector after inactivity.
    void EndAbsence(double seconds);

private:
    void RequestServerTime();
    void UpdateTime(UtcTime time);
    void OnFailToRetrieve(const std::string& message);
    void CheckVersion(const UpdateInfo& info);  // called if the installed version is no longer supported
    void SetState(State next);
    void OnPause(bool paused);
    Routine UseDeviceTimeAfterTimeout();
    Routine WatchDate();
    Routine CountPlayedMinutes();

    State state = State::Waiting;
    UpdateInfo update;
    RoutineHandle timeOut, dateWatch, playedMinutes;
};
