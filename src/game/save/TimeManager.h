// The game's clock: the server's time, counted on by ourselves. Every rule of the game reads it, never the device's
// clock, which players may turn. It is set anew after every pause, so it can jump in either direction.
#pragma once

#include "game/core/OnlineWorld.h"
#include "runtime/base/Event.h"
#include "runtime/base/Routine.h"

class TimeManager : public RoutineOwner {
public:
    static TimeManager& Instance();

    // Until a time was accepted, the device's.
    static std::int64_t UnixTimeNow();
    static UtcTime TimeNow();
    static bool IsToday(std::int64_t unixTime);  // by the date in UTC
    static bool HasInit();
    // The same stamp, changed to now if it lies in the future, where a clock that was set back has left it. Every wait is
    // counted from such a stamp, so that none lasts longer than it should. But what runs for a time has TimedRuns.
    static std::int64_t& BringBackToNow(std::int64_t& stamp);
    // The same for a stamp in the preferences: how long ago that was.
    static std::int64_t SecondsSince(std::string_view preference);

    // At each change of the clock's date, in UTC, also when that happened during a pause. A midnight that passed while the
    // game was closed comes before any island listens: daily features compare dates when they start. It ends with its owner.
    static void SubscribeNewDayEvent(const Referable* owner, std::function<void()> listener);

    // When the game was last left, or an advertisement covered it.
    static inline PerRun<std::int64_t> pauseGameTimestamp;
    // For testers: so many seconds ahead; follow the device.
    static inline PerRun<std::int64_t> alterTime;
    static inline PerRun<bool> shouldUseLocalTime;

    // --- At the start, the player waits for the clock and may have to act ---
    enum class State { Waiting, Valid, NoNetwork, UpdateForced };
    void Start();
    State GetState() const { return state; }
    bool IsValid() const { return state == State::Valid; }
    const UpdateInfo& Update() const { return update; }  // what UpdateForced is about
    void Reconnect();
    Event<> onStateChanged;

    // Asked for the name of the scene being played, and told when the player was away from an island for so long
    // that it must be loaded anew. Set by whoever runs the scenes.
    std::function<std::string()> activeSceneName = [] { return std::string("Splash"); };
    Event<> onLongAbsence;
    // For whoever notices that the player is back, after so many seconds. Pauses are noticed here.
    void EndAbsence(double seconds);

private:
    void RequestServerTime();
    void UpdateTime(UtcTime time);
    void OnFailToRetrieve(const std::string& message);
    void CheckVersion(const UpdateInfo& info);  // the installed one may not be played any more
    void SetState(State next);
    void OnPause(bool paused);
    Routine UseDeviceTimeWhenNobodyAnswers();
    Routine WatchDate();
    Routine CountPlayedMinutes();

    State state = State::Waiting;
    UpdateInfo update;
    RoutineHandle timeOut, dateWatch, playedMinutes;
};
