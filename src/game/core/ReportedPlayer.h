// What reports say about the player. The save and the player classes fill it in when they are there.
#pragma once

#include "runtime/base/Run.h"

struct ReportedPlayer {
    std::function<int()> level = [] { return 1; };
    std::function<std::string()> playerClass = [] { return std::string(); };
    std::function<int()> island = [] { return 0; };

    static ReportedPlayer& Current();
    std::string Level() const { return std::to_string(level()); }
};
