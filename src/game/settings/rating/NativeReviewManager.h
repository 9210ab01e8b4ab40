// Lets the player rate the game without leaving it, where the shop has a window for that.
#pragma once

#include "runtime/base/Run.h"

class NativeReviewManager {
public:
    // Tells, also after a change of scene, whether the window was likely seen: one that closes at once was not.
    static void ShowReview(std::function<void(bool wasShown)> callback);
    static void SetTimeout(float seconds) { threshold->seconds = seconds; }  // unused so far

private:
    struct Threshold {
        float seconds = 1.5f;
    };
    static PerRun<Threshold> threshold;
};
