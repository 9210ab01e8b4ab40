// Lets the player rate the game without leaving it, if the store has a review window for that.
#pragma once

#include "runtime/base/Run.h"

class NativeReviewManager {
public:
    // Reports whether the player probably saw the window, also after a scene change. One that closes at once was not shown.
    static void ShowReview(std::function<void(bool wasShown)> callback);
    static void SetTimeout(float seconds) { threshold->seconds = seconds; }  // unused so far

private:
    struct Threshold {
        float seconds = 1.5f;
    };
    static PerRun<Threshold> threshold;
};
