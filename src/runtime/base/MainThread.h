// A queue of actions that the main thread runs once per frame, in order. Other threads deliver their results through it.
#pragma once

#include "runtime/base/Standard.h"

class MainThread {
public:
    using Action = std::function<void()>;

    // Called on the main thread. The action runs later, not inside this call.
    static void Post(Action action);
    // Returns a function for other threads, which queues actions until the run ends.
    static std::function<void(Action)> Poster();
    // Runs everything that has been queued up to now. Called once per frame.
    static void RunPosted();
};
