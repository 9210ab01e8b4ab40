// What the game is told on the command line. The same options work in a window and without one.
#pragma once

#include "runtime/base/Clock.h"
#include "runtime/base/Error.h"
#include "runtime/base/Math.h"

struct Options {
    bool help = false;                  // --help: tells the options and ends
    bool headless = false;              // --headless: no window, as fast as the machine allows
    std::filesystem::path script;       // --script FILE: plays by itself
    std::filesystem::path data;         // --data DIR: saves and preferences
    std::filesystem::path content;      // --content DIR: looked up before the game's own
    std::string scene;                  // --scene NAME: starts there
    std::optional<UtcTime> time;        // --time 2026-01-05T10:00:00Z
    std::optional<std::uint64_t> seed;  // --seed N
    std::string language;               // --language en|es, instead of the player's
    Vector2Int size{1280, 720};         // --size 1280x720
    std::string service;                // --service ADDRESS: of the online services, instead of an own one
    double secondsAFrame = 1.0 / 60;    // without a window; only programs of our own choose another

    struct Error : GameError {
        using GameError::GameError;
    };
    // Throws an Error that tells what is wrong.
    static Options Parse(std::span<const char* const> arguments);
    static std::string_view Help();
};
