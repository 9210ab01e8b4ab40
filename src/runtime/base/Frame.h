// The beat of the game. One frame runs its phases in a fixed order; the parts of the game join the phase they need.
// Routines and tweens run between EachFrame and Late; completions from other threads between Input and Contacts.
#pragma once

#include "runtime/base/Event.h"

class Frame {
public:
    enum Phase { Input, Contacts, FirstFrames, EachFrame, Late, Draw, Destructions, PhaseCount };

    static Event<>& On(Phase phase);
    // Moves everything on by so many real seconds.
    static void Step(double realSeconds);

    // The application is paused (true: hidden, minimised, about to close) or resumed. What must be on the disk is
    // there when this returns.
    static Event<bool>& OnPause();
    static void Pause(bool paused);
    static bool IsPaused();
    static Event<>& OnQuit();
};
