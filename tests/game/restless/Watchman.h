// Checks the game during random play, and throws at the first fault: an error in the log, a negative amount, a growing number of
// objects, growing memory, or an island that stays blocked.
#pragma once

#include "runtime/scene/SceneObject.h"

class Watchman {
public:
    // Called after each action.
    void Inspect(const std::vector<std::string>& errors);
    // Called after a run has ended: its memory must have been freed.
    void InspectBetweenRuns(const std::vector<std::string>& errors);

    // True when the island is loaded and reacts to taps, and no popup, tutorial or dialog is open or queued.
    static bool IsIslandFree() { return WhatBlocksIsland().empty(); }
    // True when the island has been blocked for more than 30 seconds. The player then only looks for a way back to it.
    bool IsIslandBlocked() const;

private:
    static std::string WhatBlocksIsland();
    static void InspectAmounts();
    void InspectBlocking();
    void InspectObjects();
    void InspectMemory();

    double lastFree = 0;
    std::string lastTutorialStep;  // the island is not stuck while a tutorial advances
    double nextCount = 0;
    struct Namesakes {
        int most = 0;
        int rises = 0;  // how often a new maximum was counted
    };
    std::map<std::string, Namesakes> namesakes;  // object counts of this run, by path
    std::optional<std::size_t> bytesBetweenRuns;
    std::optional<std::size_t> bytesOfThisRun;
};
