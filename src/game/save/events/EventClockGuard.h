// Keeps timed events, and everything won or bought in them, across a start with a wrong system clock (flat battery, changed date). The
// saved times of a running event are never corrected. If a wrong clock ends an event, its record is kept here, and the event is resumed
// when its time comes again.
//
// The last eight days played decide which clock is wrong: if most of them are later than today, the clock is behind. So a single start with
// another date changes nothing.
#pragma once

#include "game/save/GameData.h"

class EventClockGuard {
public:
    // Returns whether a new event may start. False while the clock seems to be behind or no time has been accepted: the event would be over
    // as soon as the clock is right. Also false if the event to replace starts within a day; `inPlaceOf` is its start time. An event that
    // starts later was created while the clock was ahead and does not block new ones.
    static bool CanStartEvent(std::int64_t inPlaceOf = 0);

    // Returns the time from which a running event's duration is counted, never later than now. A `start` in the future was saved while the
    // clock was ahead; the duration then counts from the end of the first day on which the clock was right again.
    static std::int64_t EffectiveStart(std::int64_t start);
    // Called whenever an island is loaded, after today was added to the days played.
    static void NoteSession();
    // Called when another saved game replaces the one on this device: it may have been played with a wrong clock.
    static void ForgetSessions();
    // Returns the start time for an event that cannot be postponed, such as the pass that starts with an island: now, or a day far ahead
    // while the clock may be wrong. EffectiveStart then gives the event its full duration from the first right day on.
    static std::int64_t NewStartTime();

    // --- Resuming events that were ended or replaced because of a wrong clock ---
    // Stores an event's record. Ended events are dropped once most of the last days played are later than their end.
    static void Keep(FormerRun run);
    // Removes and returns the record of the event that can go on now; empty if there is none. Call it only while no event of this name
    // runs, or one that starts in the future.
    static std::string TakeResumable(std::string_view event);
    // Called when an event starts: removes and returns its record if it already started while the clock was ahead. `isOwn` recognizes it.
    static std::string TakeEarlyStart(std::string_view event, const std::function<bool(const std::string& record)>& isOwn);

    // A resumed event ends more than once: returns the prizes that its earlier ends have not given, and adds them to its saved `values`.
    // ClearGivenPrizes removes them when the next event starts.
    static std::vector<CountObject> RemainingPrizes(std::vector<LogValue>& values, std::vector<CountObject> prizes);
    static void ClearGivenPrizes(std::vector<LogValue>& values);
};
