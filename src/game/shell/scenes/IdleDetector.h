// Detects a long absence of the player while the game is not paused: the window stays open, or the computer sleeps. The absence
// begins with the last touch and ends as soon as the pointer moves.
#pragma once

#include "runtime/scene/Component.h"

class IdleDetector : public Component {
public:
    void OnFirstFrame() override;
    void OnFrame() override;

private:
    void NoteTouch();

    Vector2 pointer;
    double touchedAt = 0;  // Clock::SteadySeconds, which never jumps
    DESCRIBE(IdleDetector, Component)
};
