// Two months in the life of a player who comes back: for two weeks once a day, for ten minutes; then three times a day, with
// some days away now and then; and once more after three weeks. He begins with a game of the bot's, and reads all that he is told.
// Testers' levers bring the story on and bring energy; each feature adds what the player does with it, in a file of its own:
//
//     const MonthlyGuest race({.name = "race", .visit = &DriveBoat, .missing = [] { return hasStarted ? "" : "no race began"; }});
//
// One evening his clock is wrong for a start, once far behind and once far ahead.
//
// Each visit prints what greeted the player until the island was his. It fails when that took too many taps, when a window brings
// nothing, when the island does not come free, when an event has ended of which he never heard, when a wrong clock has taken
// something from him, when a feature lacks something in the end, or on an error in the log.
#pragma once

#include "debug/playthrough/Reader.h"
#include "runtime/base/Clock.h"
#include "runtime/base/Routine.h"

// What they remember outlives the runs of the game, which is closed every night: plain statics, and no listeners.
struct MonthlyGuest {
    // `visit` plays with it, if it is there; `missing` tells at the end what has not happened, or nothing. `news` names the talk
    // or the popup, by its name or its title, that tells of what runs now; empty while nothing does. `holds` tells what the player
    // has there, and until when.
    struct Habits {
        std::string name;
        std::function<Routine()> visit;
        std::function<std::string()> missing;
        std::function<std::string()> news{};
        std::function<std::string()> holds{};
    };
    explicit MonthlyGuest(Habits habits);
};

class Month : public RoutineOwner {
public:
    // From one start of the game to its end.
    struct Day {
        UtcTime morning;
        int visits = 1;
        double minutesAVisit = 0;  // he stays at least that long
        bool isLast = false;
        bool onlyLooks = false;  // does nothing but read what he is told
        bool isClockWrong = false;
    };
    static std::vector<Day> Plan();
    // The bot plays until this quest is done; all that runs for a time comes later.
    static constexpr std::string_view questOfBot = "q5_07";

    // Ends the run of the game when the day is over: with exit code 1 when it is stuck, and after the last day when anything was wrong.
    void Live(Day day);
    bool IsDayOver() const { return isOver; }

    // --- For guests ---
    // As soon as it can be tapped; nothing when that does not happen within some seconds. What is told meanwhile is read.
    static Routine Tap(std::string name);
    static Routine Drag(Vector2 from, Vector2 to);
    // Reads and closes whatever comes, until nothing does.
    static Routine PutAway(double quietSeconds = 2);
    // At most one tap on what is told or shown; false when nothing waits for one.
    static bool ReadOn();
    // Until the next tap.
    static Routine AMoment();

private:
    Routine SpendDay();
    Routine Arrive();
    Routine PlayOn();
    Routine StayUntil(double end);
    Routine BringStoryOn();
    Routine SitThroughAds();
    void Tell();
    void NoteWhatHasEnded();
    void TellWhatIsLost();
    static void GiveUp();
    static int TellWhatIsMissing();

    Day today;
    bool isOver = false;
};
