// Simulates two months of a player who keeps coming back: for two weeks once a day for ten minutes, then three times a day with some days
// off, and once more after three weeks. The simulated player starts with a save made by the bot, and reads everything that is shown. Cheats
// advance the story and add energy. Each feature adds what the player does with it, in its own file:
//
//     const SimulatedFeature race({.name = "race", .visit = &DriveBoat, .missing = [] { return hasStarted ? "" : "no race began"; }});
//
// On one day the game is started twice with a wrong clock: once far behind, once far ahead.
//
// Each visit prints what was shown until the player could use the island. The simulation fails if
// - that took too many taps, or the island never became free,
// - a reward window was empty,
// - an event of the first two weeks ended without the player being told of it,
// - the player lost something to the wrong clock,
// - a feature reports something missing at the end, or the log contains an error.
#pragma once

#include "debug/playthrough/Reader.h"
#include "runtime/base/Clock.h"
#include "runtime/base/Routine.h"

// The part of one feature in the simulation. The game restarts every day, so use plain static variables and no listeners.
struct SimulatedFeature {
    // `visit` plays with the feature if it is active. `missing` returns at the end what has not happened. `news` returns the name or the
    // title of the dialog or popup that introduces what is active now. `holds` returns what the player owns there, and until when. All
    // three return an empty text if there is nothing.
    struct Behaviour {
        std::string name;
        std::function<Routine()> visit;
        std::function<std::string()> missing;
        std::function<std::string()> news{};
        std::function<std::string()> holds{};
    };
    explicit SimulatedFeature(Behaviour behaviour);
};

class Month : public RoutineOwner {
public:
    // One start of the game, until it quits.
    struct Day {
        UtcTime morning;
        int visits = 1;
        double minutesAVisit = 0;  // minimum
        bool isLast = false;
        bool onlyLooks = false;  // the player only reads what is shown
        bool isClockWrong = false;
    };
    static std::vector<Day> Plan();
    // The bot plays until this quest is done. All timed events start later.
    static constexpr std::string_view questOfBot = "q5_07";

    // Plays the day, then quits the game. The exit code is 1 if the player was stuck or, after the last day, if any check has failed.
    void Live(Day day);
    bool IsDayOver() const { return isOver; }

    // --- For features ---
    // Taps an object as soon as that is possible, and gives up after some seconds. Reads dialogs that come up meanwhile.
    static Routine Tap(std::string name);
    static Routine Drag(Vector2 from, Vector2 to);
    // Reads and closes everything that comes up, until nothing new has come for this long.
    static Routine CloseAllWindows(double quietSeconds = 2);
    // Makes at most one tap to read on or to close a window, and returns whether it made one.
    static bool ReadOn();
    // The pause between two taps.
    static Routine AMoment();

private:
    Routine SpendDay();
    Routine Arrive();
    Routine PlayOn();
    Routine StayUntil(double end);
    Routine AdvanceStory();
    Routine CloseAds();
    void Tell();
    void CheckAnnouncements();
    void ReportLosses();
    static void GiveUp();
    static int ReportMissing();

    Day today;
    bool isOver = false;
};
