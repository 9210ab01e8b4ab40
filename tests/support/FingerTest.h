// Fixture for touch input: taps, drags and flicks.
#pragma once

#include "runtime/ui/Pointer.h"
#include "tests/support/RunTest.h"

class FingerTest : public RunTest {
protected:
    void TapAt(Vector2 point) { HoldAt(point, 0s); }
    void HoldAt(Vector2 point, std::chrono::duration<double> time) {
        Pointer::Move(point);
        Pointer::Press();
        Step();
        Play(time);
        Pointer::Release();
        Step();
        Step();
    }
    void Drag(Vector2 from, Vector2 to, int frames = 1) {
        Pointer::Move(from);
        Pointer::Press();
        for (int i = 1; i <= frames; ++i) {
            Step();
            Pointer::Move(from + (to - from) * (float(i) / float(frames)));
        }
        Step();
        Pointer::Release();
        Step();
    }
    // A drag that begins and ends within one frame, as on a slow machine.
    void Flick(Vector2 from, Vector2 to) {
        Pointer::Move(from);
        Pointer::Press();
        Pointer::Move(to);
        Pointer::Release();
        Pointer::Move(from);  // the pointer moves on after the release
        for (int picture = 0; picture < 3; ++picture) Step();
    }
};
