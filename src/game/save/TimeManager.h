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
    // counted from such a stamp, so that none lasts longer than it should.
    static std::int64_t& BringBackToNow(std::int64_t& stamp);
    // The same for a stamp in the preferences: how long ago that was.
    static std::int64_t SecondsSince(std::string_view preference);

    // Whether most of the last eight days on which the player played came later. An end was right then.
    static bool IsLongPast(std::int64_t time);
    // Whether that is so of the present, for the clock is behind, or no time was accepted yet. Nothing new begins meanwhile: it would
    // be over as soon as the clock is right.
    static bool IsInDoubt();

    // What has begun in the future, by one clock or the other that is wrong, sleeps while the clock is behind, neither ended nor
    // replaced. Else a clock ahead has begun it: it is early, and in nobody's way. What comes within a day sleeps until then.
    enum class Sleep { Awake, Asleep, Early };
    static Sleep SleepOf(std::int64_t start);
    // For what the player goes on with meanwhile: it begins on the day on which it is first seen so, and its record stays as it is,
    // for the clock may be right at the next start. After seven days `times`, all that the record has, move there together.
    static std::int64_t BeginningOf(std::string_view what, std::int64_t start, std::initializer_list<std::int64_t*> times);
    // The present, for what cannot wait, as an island's pass begins with the island. While it is in doubt, that lies in the future:
    // so `BeginningOf` gives the pass its whole time from the first right day on.
    static std::int64_t BeginningNow();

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

private:
    void RequestServerTime();
    void UpdateTime(UtcTime time);
    void OnFailToRetrieve(const std::string& message);
    void CheckVersion(const UpdateInfo& info);
    void SetState(State next);
    void OnPause(bool paused);
    void ReturnHomeAfterLongAbsence();
    Routine UseDeviceTimeWhenNobodyAnswers();
    Routine WatchDate();
    Routine CountPlayedMinutes();

    State state = State::Waiting;
    UpdateInfo update;
    RoutineHandle timeOut, dateWatch, playedMinutes;
};
