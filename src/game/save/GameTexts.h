// The whole game as a start would find it, for copies elsewhere: during a tutorial, the state from before. An island whose
// file cannot be read is left out.
#pragma once

#include "runtime/base/Standard.h"

struct GameTexts {
    std::string root;  // without islands
    std::map<int, std::string> maps;

    // Made by DataController, which knows the snapshot and the files.
    static GameTexts Capture(bool withUnvisited);
};
