// One frame runs its phases in a fixed order; each part of the game listens to the phase that it needs. Answers from the
// network and from other threads arrive between Input and Contacts, routines and tweens run between EachFrame and Late.
#pragma once

#include "runtime/base/Event.h"

class Frame {
public:
    enum Phase { Input, Contacts, FirstFrames, EachFrame, Late, Layout, Destructions, PhaseCount };

    static Event<>& On(Phase phase);
    // Runs one frame that lasts this many real seconds.
    static void Step(double realSeconds);

    // Invoked with true when the application is paused (hidden, minimised, about to close), with false when it resumes.
    // Pause returns when all data is on the disk.
    static Event<bool>& OnPause();
    static void Pause(bool paused);
    static bool IsPaused();
    // Invoked when the game ends, after OnPause.
    static Event<>& OnQuit();
};
