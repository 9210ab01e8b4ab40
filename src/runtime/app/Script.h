// Plays the game from a text, one command a line; empty lines and those that begin with # mean nothing:
//
//     tap NAME                     hold NAME SECONDS       drag NAME NAME [SECONDS]    type NAME TEXT
//     await NAME                   until it is there and can be tapped; fails after two minutes of play
//     await NAME TEXT              until it shows that     await-gone NAME             wait SECONDS
//     away SECONDS                 the game is paused, the clock runs on, the game is resumed
//     look NAME                    moves the view there    pause, resume, quit         call NAME OPERATION [ARG]
//     expect NAME TEXT             picture FILE.png
//     show NAME                    prints one line of JSON; `list` prints one for everything that can be tapped
//
// NAME is a path of object names, matched from its end, such as UIPlay/Energy/Text (`Row[2]` is the second of its name),
// a thing on the island, such as `r_21 at -6,-25`, or a bare cell: `at -6,-25`. Taps go through the real pointer: what is
// covered cannot be tapped, and a tap outside the screen fails.
#pragma once

#include "runtime/app/Sight.h"
#include "runtime/base/Routine.h"

class Script {
public:
    // A line that makes no sense (exit code 2), or an expectation that was not met (1).
    struct Failure : GameError {
        Failure(int exitCode, const std::string& what) : GameError(what), exitCode(exitCode) {}
        int exitCode;
    };

    // How long anything is awaited, in seconds of play.
    static constexpr double patience = 120;

    // Reads all of it; unknown commands fail at once.
    explicit Script(const std::filesystem::path& file);

    // One frame. Throws a Failure.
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
