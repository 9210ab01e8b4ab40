// Runs the game: in a window at the speed of the display, or without one as fast as possible.
#pragma once

#include "runtime/app/Options.h"

class Application {
public:
    // `begin` starts the first scene. Returns the exit code.
    static int Run(const Options& options, const std::function<void(const Options&)>& begin);

    // Returns an entry of `settings.json`, such as the title of the window.
    static std::string Setting(std::string_view name);
    static void Quit(int exitCode = 0);
    // Ends the game properly, and starts it again with the same options.
    static void Restart();
};
