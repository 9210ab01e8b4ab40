// What runs for a time outlasts a start with a wrong clock, with all that was won or bought in it: a flat battery, or a date that the
// player has turned. Its saved times stay as they are until it ends. What such a clock has ended is kept here, and goes on when its time
// is again.
//
// Which clock was wrong, the last days tell on which he played. A single start decides nothing.
#pragma once

#include "game/save/GameData.h"

class TimedRuns {
public:
    // Nothing new begins while the clock is behind, or no time was accepted yet: it would be over as soon as the clock is right. Nor in
    // the place of one that begins within a day. But one that begins later was begun by a clock ahead, and is in nobody's way.
    static bool MayBegin(std::int64_t inPlaceOf = 0);

    // For what the player goes on with all the same. What lies in the future counts from the end of the first day since the clock was
    // last wrong; until then it has its whole time before it.
    static std::int64_t BeginningOf(std::int64_t start);
    // Told whenever an island is loaded, once the day is among those played.
    static void NoteStart();
    // Another game takes the place of this device's: the clock with which it was played may have been wrong when ours was right.
    static void ForgetStarts();
    // The present, for what cannot wait, as an island's pass begins with the island. While that is in doubt, a day far ahead: so the
    // pass has its whole time from the first right day on.
    static std::int64_t BeginningNow();

    // --- Those that are over, or gave way to others, as they can go on ---
    // Once most of the last days played came after its end, that was the true one, and it is forgotten.
    static void Keep(FormerRun run);
    // The record of the one whose time it is, which is kept no longer; empty without one. Asked while nothing runs, or only what
    // has begun in the future.
    static std::string TakeUp(std::string_view event);
    // That of one with which a clock ahead began too early. Asked by who begins now, and knows his own.
    static std::string TakeUpEarly(std::string_view event, const std::function<bool(const std::string& record)>& isOwn);

    // What this end still gives: the run may have had an end before. The record keeps it among its values until the next run.
    static std::vector<CountObject> NotGivenYet(std::vector<LogValue>& values, std::vector<CountObject> prizes);
    static void ForgetGiven(std::vector<LogValue>& values);
};
