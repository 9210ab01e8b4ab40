// Looks over the player's shoulder, and throws at the first thing that must never be: an error in the log, a negative
// amount, objects or memory that pile up, a game that does not give the island back.
#pragma once

#include "runtime/scene/SceneObject.h"

class Watchman {
public:
    // After each action.
    void Inspect(const std::vector<std::string>& errors);
    // After a run has ended: all that it took must have come back.
    void InspectBetweenRuns(const std::vector<std::string>& errors);

    // The island stands and answers taps; nothing lies over it or waits for its turn.
    static bool IsIslandFree() { return WhatHoldsUp().empty(); }
    // For so long that the player wants nothing but to get back to it.
    bool IsHeldUp() const;

private:
    static std::string WhatHoldsUp();
    static void InspectAmounts();
    void InspectFreedom();
    void InspectObjects();
    void InspectMemory();

    double lastFree = 0;
    std::string lastLesson;  // a tutorial that goes on is not stuck
    double nextCount = 0;
    struct Namesakes {
        int most = 0;
        int rises = 0;  // how often a count has found more than any before
    };
    std::map<std::string, Namesakes> namesakes;  // of this run, by path
    std::optional<std::size_t> bytesBetweenRuns;
    std::optional<std::size_t> bytesOfThisRun;
};
