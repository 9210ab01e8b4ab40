// The way back to the main thread: completions of files, requests and loads run between frames, in order.
#pragma once

#include "runtime/base/Standard.h"

class MainThread {
public:
    using Action = std::function<void()>;

    // From the main thread: runs on a later frame.
    static void Post(Action action);
    // To hand to other threads: posts into this run, and drops what comes after its end.
    static std::function<void(Action)> Poster();
    // Runs what has been posted up to now. Called once per frame.
    static void RunPosted();
};
