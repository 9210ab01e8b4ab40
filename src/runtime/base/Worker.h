// A background thread that runs jobs strictly in order, such as writing saves and preferences. Jobs receive their data
// by value and use no state of the game. Jobs that are left when the game ends are still done.
#pragma once

#include "runtime/base/Standard.h"

class Worker {
public:
    static void Do(std::function<void()> job);
    // `then` is called later, on the main thread. `ok` is false if the job has thrown.
    static void Do(std::function<void()> job, std::function<void(bool ok)> then);
    // Waits until all jobs are done, for example at a pause or before a change of the island.
    static void Finish();
};
