// Plays the game from a script with one command per line. Empty lines and lines that begin with # are ignored.
//
//     tap NAME                     hold NAME SECONDS       drag NAME NAME [SECONDS]    type NAME TEXT
//     await NAME                   waits until the object can be tapped; fails after two minutes of play
//     await NAME TEXT              waits for this text     await-gone NAME             wait SECONDS
//     away SECONDS                 pauses the game, lets this time pass, and resumes the game
//     look NAME                    moves the view there    pause, resume, quit         call NAME OPERATION [ARG]
//     expect NAME TEXT             picture FILE.png
//     show NAME                    prints one line of JSON; `list` prints one for everything that can be tapped
//
// NAME is a path of object names, matched from its end, such as UIPlay/Energy/Text (`Row[2]` is the second of its name),
// an object on a cell of the island, such as `r_21 at -6,-25`, or a bare cell: `at -6,-25`. Taps use the real pointer, so
// covered objects cannot be tapped, and a tap outside the screen fails.
#pragma once

#include "runtime/app/ObjectQueries.h"
#include "runtime/base/Routine.h"

class Script {
public:
    // A command that is invalid or impossible (exit code 2), or an expectation that was not met (exit code 1).
    struct Failure : GameError {
        Failure(int exitCode, const std::string& what) : GameError(what), exitCode(exitCode) {}
        int exitCode;
    };

    // The timeout of all waits, in seconds of play.
    static constexpr double timeout = 120;

    // Reads the whole script. Unknown commands fail at once.
    explicit Script(const std::filesystem::path& file);

    // Called once per frame. Throws a Failure.
    void Step();
    bool IsDone() const { return next >= commands.size() && !running.IsRunning(); }
    bool WantsToQuit() const { return quits; }

private:
    struct Command {
        int line;
        std::string name;
        std::string rest;
    };

    Routine Run(Command command);

    std::string file;
    std::vector<Command> commands;
    std::size_t next = 0;
    RoutineHandle running;
    std::exception_ptr failure;
    bool quits = false;
};
