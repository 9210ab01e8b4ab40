// The options of the command line. They are the same with and without a window.
#pragma once

#include "runtime/base/Clock.h"
#include "runtime/base/Error.h"
#include "runtime/base/Math.h"

struct Options {
    bool help = false;                  // --help: prints the options and ends
    bool headless = false;              // --headless: no window, as fast as the machine allows
    std::filesystem::path script;       // --script FILE: plays the commands in it
    std::filesystem::path data;         // --data DIR: saves and preferences
    std::filesystem::path content;      // --content DIR: looked up before the game's own
    std::string scene;                  // --scene NAME: the first scene
    std::optional<UtcTime> time;        // --time 2026-01-05T10:00:00Z
    std::optional<std::uint64_t> seed;  // --seed N
    std::string language;               // --language en|es, instead of the player's
    Vector2Int size{1280, 720};         // --size 1280x720
    std::string service;                // --service ADDRESS: uses these online services instead of starting the local ones
    double secondsAFrame = 1.0 / 60;    // length of a frame without a window; only our own tools change it

    struct Error : GameError {
        using GameError::GameError;
    };
    // Throws an Error that describes the mistake.
    static Options Parse(std::span<const char* const> arguments);
    static std::string_view Help();
};
