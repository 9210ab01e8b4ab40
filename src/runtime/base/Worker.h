// One background worker that does its jobs strictly in order: writing saves and preferences, uploads.
// Jobs get finished data by value and touch nothing of the game.
#pragma once

#include "runtime/base/Standard.h"

class Worker {
public:
    static void Do(std::function<void()> job);
    // Afterwards, on the main thread and a later frame, `then` hears whether the job went through without throwing.
    static void Do(std::function<void()> job, std::function<void(bool ok)> then);
    // Waits until everything asked so far is done: before a pause or an island switch returns.
    static void Finish();
};
