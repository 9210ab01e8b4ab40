// The whole game as a start would find it, for copies elsewhere: during a tutorial, the state from before. An island whose
// file cannot be read is left out.
#pragma once

#include "runtime/base/Standard.h"

struct GameTexts {
    std::string root;  // without islands
    std::map<int, std::string> maps;
    std::map<std::string, std::string> companions;  // by their cloud collection; without those that must not be posted

    // Made by DataController, which knows the snapshot and the files.
    static GameTexts Capture(bool withUnvisited);
};
