// Plays the game from a text, one command a line; empty lines and those that begin with # mean nothing:
//
//     wait SECONDS                     tap NAME                    hold NAME SECONDS         drag NAME NAME
//     type NAME TEXT                   call NAME OPERATION [ARG]   pause, resume, quit       picture FILE.png
//     show NAME                        expect NAME TEXT
//
// NAME is a path of object names, matched from its end, such as UIPlay/Energy/Text, or a thing on the island, such as
// `r_21 at -6,-25`. Taps go through the real pointer: what is covered cannot be tapped. `show` prints one line of JSON.
#pragma once

#include "runtime/base/Routine.h"
#include "runtime/scene/SceneObject.h"

class Script {
public:
    // A line that makes no sense (exit code 2), or an expectation that was not met (1).
    struct Failure : GameError {
        Failure(int exitCode, const std::string& what) : GameError(what), exitCode(exitCode) {}
        int exitCode;
    };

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
    Routine Press(Vector2 point, double seconds);
    void Show(const std::string& name) const;
    void Expect(const std::string& rest) const;
    void Call(const std::string& rest) const;
    // A name that is followed by other words: the longest beginning that names something.
    std::pair<Handle<SceneObject>, std::string> SplitName(const std::string& rest) const;
    Handle<SceneObject> Require(const std::string& name) const;

    std::string file;
    std::vector<Command> commands;
    std::size_t next = 0;
    RoutineHandle running;
    std::exception_ptr failure;
    bool quits = false;
};

// Finds what a script or a test names.
Handle<SceneObject> FindByName(std::string_view name);
// Where to tap it, in pixels of the screen.
Vector2 ScreenPointOf(const SceneObject& object);
// What it or the first text below it shows.
std::string ShownTextOf(const SceneObject& object);
