// Runs the game: in a window at the pace of the screen, or without one as fast as the machine allows.
#pragma once

#include "runtime/app/Options.h"

class Application {
public:
    // `begin` starts the first scene. Gives the exit code.
    static int Run(const Options& options, const std::function<void(const Options&)>& begin);

    // From `settings.json`: the name in the window's title, the package's name…
    static std::string Setting(std::string_view name);
    static void Quit(int exitCode = 0);
    // Ends the game properly and starts it anew, with the same options.
    static void Restart();
};
